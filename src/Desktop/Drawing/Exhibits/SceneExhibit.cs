/*
 * Starts a friendly match only to borrow its people and ground for cut-scenes. Open resolves the
 * scene names, leaves ball-tracking scenes to TrackingExhibit, and otherwise ticks until the match
 * waits for input, hides its HUD and plays the scenes.
 */
using Framework;
using Framework.Timelines;
using Game.Data;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;

namespace Desktop.Drawing;

/// <summary>
/// Cut-scenes alone, with the people of a match, over and over: "walk_off_1", or several as "six_1+six_2". A ground
/// and "night" may follow: "opening_dunes/Dunes/night"; with "left" the striker and the bowler are left-handers.
/// </summary>
internal static class SceneExhibit
{
    public static void Open(World world, string name)
    {
        var words = name.Split('/');
        // An unknown name throws here, before a match is opened.
        var scenes = Array.ConvertAll(words[0].Split('+'), Find);
        // Only the first scene decides this; the others after a "+" are then not played.
        if (TrackingExhibit.TryOpenScene(world, scenes[0]))
            return;
        // Ground names must match in case; with none among the words, the enum's zero value is
        // taken.
        GameScenes.Open(new Friendly
        {
            Ground = Enum.GetValues<StadiumName>().FirstOrDefault(ground => words.Contains($"{ground}")),
            Light = words.Contains("night") ? StadiumMode.Night : StadiumMode.Day,
        });
        GamePlayBase? match;
        while ((match = world.Scenes.FindFirst<GamePlayBase>()) is not { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT })
            world.Tick();
        world.Tick(World.TicksPerSecond);
        match.ShowHUD(false);
        var engine = world.Scenes.FindFirst<CoreEngineInterfaceScript>()!;
        engine.setUserControlStatus(true);
        // This has to be set before PlayAll, so that the first showing has it already.
        if (words.Contains("left"))
            (engine.bowlerLefty, match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._BattingHand) = (true, Cricketer.HAND.LEFT);
        // Being called back is what repeats the scenes.
        engine._TimeLineManager.RegisterAllAnimationDestroy(PlayAll);
        PlayAll();

        void PlayAll() => Array.ForEach(scenes, engine._TimeLineManager.Play);
    }

    private static Timeline Find(string name) =>
        SceneLibrary.Scenes.GetValueOrDefault(name) ?? throw new ArgumentException($"the scenes are {string.Join(", ", SceneLibrary.Scenes.Keys)}.");
}
