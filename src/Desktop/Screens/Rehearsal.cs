using System.Numerics;
using Framework;
using Game.App.Screens;
using Game.Launch;
using Game.Match;
using Raylib_cs;

namespace Desktop.Screens;

/// <summary>
/// Draws the usual screens once before the game begins, in a world that nobody sees. The first popup then opens as
/// quickly as the second: fonts, icons and the graphics card's programs are ready.
/// </summary>
internal static class Rehearsal
{
    // That world has no player, so no screen that reads him as it is made.
    public static readonly string[] Screens = ["PfRestartPopup", "PfGenericPopup2Btn", "Toast"];

    public static void Run(ScreenSurface surface)
    {
        var world = new World();
        ScreenContent.Give(world);
        MatchSetup.Define(ModeTable.Create());
        world.Drawn.ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        surface.Follow(world);
        new SceneObject("screens").AddComponent<UiScreenManager>();
        foreach (var name in Screens)
        {
            world.Ui.Templates.Get(name).CreateSample();
            // Once as it comes in, once as it stands, once as a part of what lies behind the next.
            for (var picture = 0; picture < 3; picture++)
            {
                world.Tick(8);
                surface.Draw(behind: null);
            }
        }
    }
}
