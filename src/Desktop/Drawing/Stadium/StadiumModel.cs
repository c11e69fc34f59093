/*
 * Builds a stadium's geometry from its plan, then bakes the light into it. The constructor does
 * all the work in a fixed order: stands, field and towers, land, town and trees come first,
 * because the baker needs everything that throws a shadow. Seats gathered on the way become the
 * people, and planted trees become cards.
 */
namespace Desktop.Drawing.Stadium;

/// <summary>A stadium as its plan tells it, built and lit, but not yet on the graphics card: any thread can make it.</summary>
internal sealed class StadiumModel
{
    private readonly List<Seat> seats = [];
    private readonly MeshBuilder crowns = new();

    public StadiumModel(string name)
    {
        Plan = StadiumPlan.Read(name);
        if (Plan.IsStudio)
        {
            // A studio has nothing to throw shadows, and its structures, seats, people and trees
            // stay empty.
            LightMap = Stadium.LightMap.Bake(new LightBaker(Plan.Light, []));
            return;
        }
        BuildStands(Plan, Surroundings, seats);
        BuildRest();
        var land = new Countryside(Plan.Land);
        land.Build(Surroundings, isPaved: Plan.HasRope);
        new Town(Plan.Land, land, Surroundings, Plan.IsNight).Build();
        // ToArray plants the trees now and just once. Left lazy, they would be missing from the
        // baker below and be planted only when grouped.
        var trees = Plan.Trees.SelectMany(group => Tree.Plant(group, land, Surroundings, crowns)).ToArray();

        // The crowns serve the baker alone, as shade; what is handed on for the trees is the
        // cards.
        var baker = new LightBaker(Plan.Light, [.. Field.Opaque, .. Surroundings.Opaque, crowns]);
        Field.Bake(baker, Plan.Light);
        Surroundings.Bake(baker, Plan.Light);
        LightMap = Stadium.LightMap.Bake(baker);
        People = [.. seats.GroupBy(static seat => (Structure.SectorOf(seat.Place), seat.IsFree)).Select(side => (Spectator.Seat(side, baker), side.Key.IsFree))];
        Trees = [.. trees.GroupBy(static tree => Structure.SectorOf(tree.Foot)).Select(side => TreeCard.Stand(side, baker, Plan.Light))];
    }

    public StadiumPlan Plan { get; }

    /// <summary>What stands on the field, up to the boards.</summary>
    public Structure Field { get; } = new();

    public Structure Surroundings { get; } = new();

    public IReadOnlyList<Seat> Seats => seats;

    public byte[] LightMap { get; }

    public (CardMesh<Spectator> People, bool IsFree)[] People { get; } = [];

    public CardMesh<TreeCard>[] Trees { get; } = [];

    internal static void BuildStands(StadiumPlan plan, Structure structure, List<Seat> seats)
    {
        foreach (var stand in plan.Stands)
        {
            if (stand.Grass)
                GrassBank.Build(stand, structure, seats);
            else
                new StandBuilder(stand, structure, seats).Build();
        }
        foreach (var pavilion in plan.Pavilions)
            new PavilionBuilder(pavilion, structure, seats).Build();
    }

    private void BuildRest()
    {
        if (Plan.HasRope)
            FieldEdge.Build(Field, Surroundings, Plan.IsNight);
        if (Plan.Ground.LaneWidth > 0)
        {
            PracticeKit.Build(Field);
            NetsGarden.Build(Field);
        }
        if (Plan.HasFloodlights)
            Towers.Build(Surroundings);
        // Null means no screen, while 0 is a valid yaw.
        if (Plan.BigScreen is { } yaw)
            BigScreen.Build(Surroundings, yaw);
    }
}
