using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Characters;

namespace Game.Modes;

/// <summary>
/// A match as every mode plays it: <see cref="MatchLoader"/> loads it and asks the mode for its set-up, and its screens
/// make room when they are told to.
/// </summary>
public abstract class LoadedMatch : GamePlayBase
{
    public MatchScreenRoot? mUIGame { get; private set; }

    /// <summary>False when the screen before the match starts it.</summary>
    internal virtual bool StartsWhenLoaded => true;

    public override void ShowHUD(bool show)
    {
        if (show)
            mUIGame?.ShowHUD();
        else
            mUIGame?.HideHUD();
    }

    /// <summary>What differs between the modes: who plays, how the card stands, and which figures come.</summary>
    internal abstract IEnumerator<Wait> SetUp(MatchLoader loader);

    protected override void Started()
    {
        mUIGame = World.Current.Scenes.FindFirst<MatchScreenRoot>();
        mCharacterLoader = World.Current.Scenes.FindFirst<CharacterLoader>();
        Object.AddComponent<CutSceneCards>();
        StartTask(new MatchLoader(this).Load());
    }
}
