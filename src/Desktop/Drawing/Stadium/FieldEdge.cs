using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>What stands round the playing field: the rope, the boards with their adverts, the sight screens, the path behind.</summary>
internal static class FieldEdge
{
    private const float Rope = 81;
    private const float RopeHeight = 0.34f;
    /// <summary>From the middle of the field to the boards, where it ends.</summary>
    public const float Boards = 85.1f;

    private const float BoardHeight = 1.3f;
    private const int BoardCount = 36;

    /// <summary>Boards that are left out, so that the way to the pavilion stays open.</summary>
    private static readonly int[] Openings = [2, 33];

    /// <summary>The picture of the boards has eight adverts above each other, and half of them show at a time.</summary>
    private const int AdvertsShown = 4;

    private static readonly Rgba White = Rgba.Parse("#F5F3EE");
    private static readonly Rgba Black = Rgba.Parse("#24272E");
    private static readonly Rgba Grass = Rgba.Parse("#435F33");
    private static readonly Rgba Path = Rgba.Parse("#8E8A84");
    private static readonly Rgba Steel = Rgba.Parse("#4B5158");

    /// <param name="field">Gets what belongs to the field.</param>
    /// <param name="surroundings">Gets what lies behind the boards.</param>
    /// <param name="isNight">The ball is white then, and the sight screens are black.</param>
    public static void Build(Structure field, Structure surroundings, bool isNight)
    {
        BuildRope(field);
        BuildBoards(field);
        BuildMats(field);
        for (var yaw = 0; yaw < 360; yaw += 5)
        {
            Ring(surroundings, "plain", yaw, yaw + 5, Boards - 0.3f, 0, 88.5f, 0, Grass, Vector2.One);
            Ring(surroundings, "plain", yaw, yaw + 5, 88.5f, 0, 93.2f, 0, Path, Vector2.One);
        }
        BuildSightScreen(surroundings, 0, isNight ? Black : White);
        BuildSightScreen(surroundings, 180, isNight ? Black : White);
    }

    private static void BuildRope(Structure structure)
    {
        const int pieces = 150;
        const float step = 360f / pieces;
        for (var piece = 0; piece < pieces; piece++)
        {
            var (from, to) = (piece * step, (piece + 1) * step);
            var repeat = new Vector2(1, 1);
            Ring(structure, "rope", from, to, Rope, 0, Rope + 0.28f, RopeHeight, White, repeat);
            Ring(structure, "rope", from, to, Rope + 0.28f, RopeHeight, Rope + 0.6f, 0, White, repeat);
        }
    }

    private static void BuildBoards(Structure structure)
    {
        const float step = 360f / BoardCount;
        const int bends = 3;
        for (var board = 0; board < BoardCount; board++)
        {
            if (Openings.Contains(board))
                continue;
            for (var bend = 0; bend < bends; bend++)
            {
                var from = (board + 0.01f + bend * 0.98f / bends) * step;
                var to = (board + 0.01f + (bend + 1) * 0.98f / bends) * step;
                var (left, right) = (Structure.At(from, Boards, 0.08f), Structure.At(to, Boards, 0.08f));
                // Boards lean back a little, towards the eyes above them.
                var (leftTop, rightTop) = (Structure.At(from, Boards + 0.18f, 0.08f + BoardHeight), Structure.At(to, Boards + 0.18f, 0.08f + BoardHeight));
                var part = structure.Part("boards", left);
                var first = board % AdvertsShown / (float)AdvertsShown;
                part.Quad(left, right, rightTop, leftTop, White, new Vector2(bend / (float)bends, first), new Vector2((bend + 1) / (float)bends, first + 1f / AdvertsShown));
            }
            structure.Box("plain", Structure.At((board + 0.5f) * step, Boards + 0.45f, 0), new Vector3(14, BoardHeight - 0.1f, 0.3f), (board + 0.5f) * step, Steel);
        }
    }

    /// <summary>Adverts on the grass where the boards are open: in front of a board they would hide half of it.</summary>
    private static void BuildMats(Structure structure)
    {
        foreach (var opening in Openings)
        {
            var yaw = (opening + 0.5f) * 360 / BoardCount;
            Ring(structure, "advert ground", yaw - 3.2f, yaw + 3.2f, Rope + 1.7f, 0.1f, Rope + 3.8f, 0.45f, White, Vector2.One);
        }
    }

    /// <summary>Panels of slats in a frame, on a carriage that can be wheeled along.</summary>
    private static void BuildSightScreen(Structure structure, float yaw, Rgba colour)
    {
        const int panels = 4;
        const float half = 6, bottom = 1.5f, top = 6.5f;
        for (var post = 0; post <= panels; post++)
        {
            var aside = float.Lerp(-half, half, post / (float)panels);
            structure.Bar("plain", At(aside, 0.4f), At(aside, top + 0.2f), post % panels == 0 ? 0.36f : 0.14f, post % panels == 0 ? Steel : colour);
            structure.Bar("plain", At(aside, 0.4f, behind: 2.6f), At(aside, top - 1, behind: 0.3f), 0.2f, Steel);
            structure.Tube("plain", At(aside, 0.45f, behind: -0.4f), At(aside, 0.45f, behind: -0.15f), 0.45f, 8, Black);
        }
        foreach (var height in new[] { 0.6f, bottom, top })
            structure.Bar("plain", At(-half, height), At(half, height), 0.34f, Steel);
        structure.Quad("slats", At(-half, bottom), At(half, bottom), At(half, top), At(-half, top), colour, Vector2.One);
        structure.Quad("advert sight-screen", At(-half, top + 0.2f), At(half, top + 0.2f), At(half, top + 1.7f), At(-half, top + 1.7f), White, Vector2.One);
        structure.Quad("plain", At(half, top + 0.2f), At(-half, top + 0.2f), At(-half, top + 1.7f), At(half, top + 1.7f), Steel, Vector2.One);
        structure.Quad("slats", At(half, bottom), At(-half, bottom), At(-half, top), At(half, top), colour, Vector2.One);

        Vector3 At(float aside, float height, float behind = 0) => Structure.At(yaw, 90 + behind, height) + Structure.At(yaw + 90, aside, 0);
    }

    /// <summary>A piece of a ring that leads from one distance and height to another, seen from above or from the middle.</summary>
    private static void Ring(Structure structure, string surface, float from, float to, float near, float nearHeight, float far, float farHeight, Rgba colour, Vector2 repeat) =>
        structure.Quad(surface, Structure.At(from, near, nearHeight), Structure.At(to, near, nearHeight), Structure.At(to, far, farHeight), Structure.At(from, far, farHeight), colour, repeat);
}
