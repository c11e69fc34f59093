using Game.App.Screens;
using Game.Match;

namespace Game.Hud;

/// <summary>What follows from a no-ball: a free hit, for which the field stays as it is unless another man faces.</summary>
internal sealed class NoBallWatch(MatchHud hud)
{
    private const string CounterKey = "KEY_GAME_NO_BALL_COUNTER_FOR_POP_UP";

    private int NoBallCounterForPopUp;

    /// <summary>Kept with the match, so that a resumed one still knows him.</summary>
    private string? StrikerKey => hud.Mode.StrikerKey is { } key ? key + StaticGameData.Instance.CurrentSeriesId : null;

    private int Striker => hud.GamePlay.mBattingLineup._BatsManOnStrike.Id;

    private bool LastWasNoBall => hud.GamePlay.mScoreCard.mScore.mOverDataList is [.., CurrentOver { BallStructDataObj._IsNoBall: true }];

    public void BallIsReleased()
    {
        if (hud.Engine.isNoBall && StrikerKey is { } key)
            PlayerPrefsPlus.SetInt(key, Striker);
    }

    public void CheckFreeHitStatus()
    {
        var isFreeHit = hud.GamePlay.mScoreCard.mScore.IsFreeHitDue;
        hud.Engine.CEI_SetFreeHitStatus(isFreeHit);
        hud.LockFieldingChangeOptions(isFreeHit && CheckForSameBatsmanOnStrike());
    }

    /// <summary>Counts the player's no-balls in a row, and tells him at the second what he does wrong.</summary>
    public void CheckForNoBallPopUp()
    {
        Count(LastWasNoBall ? NoBallCounterForPopUp + 1 : 0);
        if (NoBallCounterForPopUp > 1)
            Dialogs.Tell("KEY_ALERT", "KEY_NO_BALL_POPUP_TEXT", () => Count(0))?.ComeUnasked();
    }

    private void Count(int inRow) => PlayerPrefsPlus.SetInt(CounterKey + StaticGameData.Instance.CurrentSeriesId, NoBallCounterForPopUp = inRow);

    private bool CheckForSameBatsmanOnStrike() => StrikerKey is { } key && PlayerPrefsPlus.GetInt(key) == Striker;
}
