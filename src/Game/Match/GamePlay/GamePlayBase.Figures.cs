/*
 * Finds and places the figures of a match through the character loader. The lookups turn the
 * batsman on strike and the current bowler into their models, and the placing methods hand the
 * models to the engine or move them out of sight. Apart from SetCap, the code needs the loader to
 * be set already.
 */
using System.Numerics;
using Game.Presentation.Characters;

namespace Game.Match;

/// <summary>The figures on the field.</summary>
public abstract partial class GamePlayBase
{
    private static readonly Vector3 OutOfView = new(0, -1000, 0);

    public SceneObject GetCurrBatsmanGO() => mCharacterLoader!.mList_BatsmanGO[mBattingLineup._BatsManOnStrike.modelIndex];

    /// <summary>
    /// Bowlers have no list of their own: the bowler's _IndexTeam picks one of the fielders'
    /// figures.
    /// </summary>
    public SceneObject GetCurrBowlerGO() => mCharacterLoader!.mList_FielderGO[mBowlingLineup.GetCurrBowler()._IndexTeam];

    /// <summary>Hands the figures to the delivery engine, which puts them where they belong.</summary>
    public void SetAllCharcterPosOnGround()
    {
        Engine.setMultiplayerMode(false);
        Engine.setFielderModels(mCharacterLoader!.mList_FielderGO);
        Engine.setBatsmanModels(mCharacterLoader.mList_BatsmanGO);
        Engine.setUmpireModels(mCharacterLoader.mUmpireGO!, mCharacterLoader.mLegUmpireGO!);
        Engine.fielderY = 0;
    }

    public void SetAllCharcterPosOutofFrustum()
    {
        var loader = mCharacterLoader!;
        SceneObject?[] figures =
        [
            .. loader.mList_BatsmanGO, .. loader.mList_FielderGO,
            loader.mTossPlayerFirst, loader.mTossPlayerSecond, loader.mUmpireGO, loader.mLegUmpireGO,
        ];
        // The toss players and umpires may be missing, and a null figure is skipped.
        foreach (var figure in figures)
            figure?.Transform.Position = OutOfView;
    }

    private void SetCap(bool isOn)
    {
        // Without a loader GetCurrBowlerGO would throw, so the cap is left alone.
        if (mCharacterLoader != null)
            GetCurrBowlerGO().GetComponent<CricketCharacter>()?.SetCap(isOn);
    }
}
