/*
 * Builds a stand as a row of blocks along an arc, each made of one aisle slice and three slices of
 * seats. Build cuts the arc into angles, BuildSlice stacks walls, tiers and roof over one such
 * angle, and BuildTier goes through the rows, where Fill seats the people. The two Tier values
 * hold all the measures that the walls, the ends and the roof share, so a change there moves
 * everything together. Shapes go into the structure and people into the caller's list, and one
 * random sequence runs through all slices, so their order decides who sits where.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Builds one stand: rows of seats with aisles between the blocks, boxes between the tiers, a roof over all.</summary>
internal sealed class StandBuilder
{
    private const float SeatWidth = 0.74f;
    private const float BlockWidth = 13;
    private const float AisleWidth = 1.5f;
    private const float Overhang = 7;
    private const float BoxesHeight = 3.4f;
    private const float Parapet = 3.2f;
    private const int AdvertsOfStand = 3;

    /// <summary>One in so many has brought a flag, which is so high.</summary>
    private const int PeopleToFlag = 260;
    private const float FlagHeight = 3.4f;

    private static readonly Rgba Concrete = Rgba.Parse("#8A867F");
    private static readonly Rgba Shade = Rgba.Parse("#6E6A66");

    private readonly StandPlan plan;
    private readonly Structure structure;
    private readonly List<Seat> seats;
    private readonly Random chance;
    private readonly Flagpoles flags;
    private readonly Rgba seatColour;
    private readonly Rgba trim;
    private readonly Tier lower;
    private readonly Tier upper;
    private readonly StandRoof? roof;

    public StandBuilder(StandPlan plan, Structure structure, List<Seat> seats)
    {
        this.plan = plan;
        this.structure = structure;
        this.seats = seats;
        chance = new Random((int)(plan.From * 10) + 7);
        flags = new Flagpoles(structure);
        seatColour = Rgba.Parse(plan.Seats);
        trim = Rgba.Parse(plan.Trim);
        lower = new Tier(plan.Front, 1.7f, plan.Lower, 1.12f, 0.5f);
        // The upper tier starts 7 in front of the back of the lower one and hangs over its last
        // rows. It is worked out even for a stand without upper rows, so HasUpper has to be asked
        // before it is used.
        upper = new Tier(lower.End - Overhang, lower.Top + BoxesHeight + 1.6f, plan.Upper, 1.1f, 0.8f);
        // It comes last, because HasUpper, BackWall and TopRow read the plan and both tiers.
        roof = plan.Roof ? new StandRoof(structure, HasUpper ? upper.Start - 3 : lower.Start + 4, BackWall, TopRow + Parapet) : null;
    }

    private bool HasUpper => plan.Upper > 0;

    private float BackWall => HasUpper ? upper.End : lower.End;

    private float TopRow => HasUpper ? upper.Top : lower.Top;

    public void Build()
    {
        var arc = (plan.To - plan.From) * MathF.PI / 180 * plan.Front;
        // With 60 degrees at a front of 80 the arc is 83.8 long, which makes 6 blocks of 10
        // degrees with an aisle of 1.07 degrees each. A short stand still gets one block.
        var blocks = Math.Max(1, (int)MathF.Round(arc / BlockWidth));
        var width = (plan.To - plan.From) / blocks;
        var aisle = AisleWidth / arc * (plan.To - plan.From);
        for (var block = 0; block < blocks; block++)
        {
            var from = plan.From + block * width;
            BuildSlice(from, from + aisle, isAisle: true);
            // Slices are flat, so three of them follow the curve better than one would.
            for (var part = 0; part < 3; part++)
            {
                var step = (width - aisle) / 3;
                BuildSlice(from + aisle + part * step, from + aisle + (part + 1) * step, isAisle: false);
            }
            roof?.BuildGirder(from + aisle / 2);
            // The boards hang 0.3 in front of the upper tier, clear of its front wall, and change
            // kind from block to block.
            if (HasUpper)
                Wall(block % 2 == 0 ? "ribbon" : "advert stand", from, from + width, upper.Start - 0.3f, upper.Base - 1.25f, upper.Base + 0.3f, Rgba.White);
        }
        // The girders stand over the aisles, which open each block, so the far end needs one of
        // its own.
        roof?.BuildGirder(plan.To);
        BuildEnd(plan.From, facesBack: true);
        BuildEnd(plan.To, facesBack: false);
    }

    private void BuildSlice(float from, float to, bool isAisle)
    {
        Wall("plain", from, to, plan.Front, 0, lower.Base + 0.5f, trim);
        BuildTier(lower, from, to, isAisle);
        if (HasUpper)
        {
            Wall("boxes", from, to, lower.End, lower.Top, upper.Base - 1.4f, Rgba.White);
            // The underside of the upper tier, seen from the rows below. It meets the boxes at the
            // back and the upper front wall at the front.
            Floor(from, to, upper.Start, lower.End + 0.1f, upper.Base - 1.4f, Shade, facesDown: true);
            Wall("plain", from, to, upper.Start, upper.Base - 1.4f, upper.Base + 0.5f, trim);
            BuildTier(upper, from, to, isAisle);
        }
        Wall("plain", from, to, BackWall, TopRow, TopRow + Parapet, Shade);
        OuterWall(from, to);
        roof?.BuildSlice(from, to);
    }

    private void BuildTier(Tier tier, float from, float to, bool isAisle)
    {
        for (var row = 0; row < tier.Rows; row++)
        {
            var (start, height) = (tier.RowStart(row), tier.RowHeight(row));
            Floor(from, to, start, start + tier.Depth, height, isAisle ? Concrete : Shade, facesDown: false);
            if (isAisle)
            {
                // The step up to the next row. After the last row it ends at Top, where the boxes
                // or the back wall begin.
                Wall("plain", from, to, start + tier.Depth, height, tier.RowHeight(row + 1), Concrete);
                continue;
            }
            Wall("seats", from, to, start + tier.Depth * 0.7f, height, height + 0.68f, seatColour);
            // The feet are at 0.55 of the depth and the seats at 0.7, so people are in front of
            // their seats.
            Fill(from, to, start + tier.Depth * 0.55f, height);
        }
    }

    private void Fill(float from, float to, float distance, float height)
    {
        // The angle that one seat takes at this distance: 0.53 degrees at 80 but 0.42 at 100, so
        // rows further back hold more people.
        var step = SeatWidth / distance * 180 / MathF.PI;
        for (var yaw = from + step / 2; yaw < to; yaw += step)
        {
            var place = Structure.At(yaw, distance, height);
            // With Full at 0.9 and EmptyAt at 0.3 a seat is taken six times in ten. Where EmptyAt
            // reaches Full or more, it stays empty.
            if (chance.NextSingle() > plan.Full - EmptyAt(place))
                continue;
            seats.Add(new Seat(place));
            if (chance.Next(PeopleToFlag) == 0)
                flags.Build(place, FlagHeight);
        }
    }

    /// <summary>Share of the seats that stay empty in spots: some people are late, some have gone for tea.</summary>
    private static float EmptyAt(Vector3 place) =>
        0.9f * Math.Clamp(MathF.Sin(place.X * 0.53f + place.Y * 0.9f) + MathF.Sin(place.Z * 0.61f - place.Y * 0.7f) - 0.6f, 0, 1);

    private void BuildEnd(float yaw, bool facesBack)
    {
        // The lower tier is closed down to the ground, the upper one only to its underside, so
        // that the end does not cut through the rows below.
        EndOf(lower, 0);
        if (HasUpper)
            EndOf(upper, upper.Base - 1.4f);

        void EndOf(Tier tier, float bottom)
        {
            for (var row = 0; row < tier.Rows; row++)
            {
                var (start, end, top) = (tier.RowStart(row), tier.RowStart(row + 1), tier.RowHeight(row) + 1.3f);
                // The order of the corners decides which way a quad faces. Swapping them makes
                // both ends face out of the stand.
                var (a, b) = facesBack ? (end, start) : (start, end);
                structure.Quad("plain", Structure.At(yaw, a, bottom), Structure.At(yaw, b, bottom), Structure.At(yaw, b, top), Structure.At(yaw, a, top), trim, Vector2.One);
            }
        }
    }

    private void OuterWall(float from, float to)
    {
        var top = TopRow + Parapet;
        var distance = BackWall + 0.2f;
        // From right to left, unlike Wall, so that it faces away from the pitch.
        structure.Quad("facade", Structure.At(to, distance, 0), Structure.At(from, distance, 0), Structure.At(from, distance, top), Structure.At(to, distance, top), trim, new Vector2(2, top / 6));
    }

    /// <summary>An upright piece that faces the pitch.</summary>
    private void Wall(string surface, float from, float to, float distance, float bottom, float top, Rgba colour)
    {
        var (left, right) = (Structure.At(from, distance, bottom), Structure.At(to, distance, bottom));
        var length = (right - left).Length();
        // How often the picture repeats. Seats are rounded to whole ones, so none is cut at the
        // edge of a slice; ribbon and adverts show one row of a picture that holds several.
        var repeat = surface switch
        {
            "seats" => new Vector2(MathF.Round(length / SeatWidth), 1),
            "boxes" => new Vector2(length / 4, 1),
            "ribbon" => new Vector2(1, 1f / Surfaces.RibbonRows),
            "advert stand" => new Vector2(1, 1f / AdvertsOfStand),
            _ => new Vector2(length / 8, 1),
        };
        var up = new Vector3(0, top - bottom, 0);
        structure.Quad(surface, left, right, right + up, left + up, colour, repeat);
    }

    private void Floor(float from, float to, float near, float far, float height, Rgba colour, bool facesDown)
    {
        var (a, b, c, d) = (Structure.At(from, near, height), Structure.At(to, near, height), Structure.At(to, far, height), Structure.At(from, far, height));
        if (facesDown)
            structure.Quad("plain", d, c, b, a, colour, Vector2.One);
        else
            structure.Quad("plain", a, b, c, d, colour, Vector2.One);
    }

    /// <summary>
    /// Start and Base are where the tier begins, Depth is the tread of a row, and Rise the step
    /// before the growing part is added.
    /// </summary>
    private readonly record struct Tier(float Start, float Base, int Rows, float Depth, float Rise)
    {
        /// <summary>
        /// Where a row after the last would start: 20 rows of 1.12 end 22.8 behind Start, with the
        /// 0.4 in front of the first row.
        /// </summary>
        public float End => RowStart(Rows);

        /// <summary>
        /// Likewise one step above the last row: a Base of 1.7 and 20 rows with a Rise of 0.5 give
        /// 1.7 + 10 + 1.6 = 13.3.
        /// </summary>
        public float Top => RowHeight(Rows);

        public float RowStart(int row) => Start + 0.4f + row * Depth;

        /// <summary>Each row rises a little more than the one before, so that everybody sees the rope.</summary>
        public float RowHeight(int row) => Base + row * Rise + row * row * 0.004f;
    }
}
