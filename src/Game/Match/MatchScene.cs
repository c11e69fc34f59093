using Framework.Animation;
using Game.Engine;
using Game.Presentation.Characters;
using Game.Presentation.CutScenes;
using Game.Presentation.Effects;
using Game.Presentation.Sound;

namespace Game.Match;

/// <summary>The scene in which every match is played. What the match is stands in the profile; its stadium comes beside it.</summary>
public static class MatchScene
{
    /// <summary>Reads clips and tuning in the background. What is damaged is found again, and told, when a match is built.</summary>
    public static void ReadAhead()
    {
        Task.Run(static () => AnimationLibrary.Clips);
        Task.Run(Wicket.WarmUp);
        Task.Run(static () => MatchTuningCheck.Run(ContentFolder.Root));
    }

    public static void Build(Scene scene)
    {
        MatchTuningCheck.Run(ContentFolder.Root);
        _ = AnimationLibrary.Clips;
        var root = new SceneObject("Match");
        var engine = EngineObjects.Add();
        new SceneObject("Players", root).AddComponent<CharacterLoader>();

        var stadium = new SceneObject("Stadium", root);
        var stadiumIsLoaded = stadium.AddComponent<CheckStatus>();
        stadium.AddComponent<LoadScene>();

        var match = new SceneObject("GameManager", root);
        var matchIsLoaded = match.AddComponent<CheckStatus>();
        match.AddComponent(new GameManager
        {
            _RefBallPathController = engine.ballPhysicsScriptRef.mBallPathController,
            _Commentator = new SceneObject("Commentator", root).AddComponent<Commentator>(),
            _UICutScene = World.Current.Ui.Templates.Get("InGameUI/Scenes/PlayerCards").Create<UICutScene>(),
        });

        // Nobody watches the nets.
        if (ProfileManager.Instance.mCurrGameMode != GameMode.PRACTICE)
        {
            new SceneObject("Crowd sound", root).AddComponent(new BgSoundHandler { _BgSoundName = SoundManager.MUSIC.INGAME_BG });
            new SceneObject("Effects", root).AddComponent<VFXManager>().Object.AddComponent<VFXEventsReceiver>();
        }

        new SceneObject("Level").AddComponent<CommonLevel>()._WaitPool = [stadiumIsLoaded, matchIsLoaded];
    }

    /// <summary>Without the loading scene, for a game that begins with a match.</summary>
    public static void LoadAtOnce()
    {
        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(true);
        World.Current.Scenes.Load(SceneNames.Match);
    }
}
