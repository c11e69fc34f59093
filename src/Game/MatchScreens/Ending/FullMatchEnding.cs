/*
 * Ends a full match in steps that its modes share, leaving them to name the advert and where to go
 * next. The score board asks for the result text, books the match once and calls Leave when the
 * player goes on. Booking clears the toss and deletes the saved match.
 */
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.MatchScreens;

/// <summary>The end of a match that could be resumed until now.</summary>
internal abstract class FullMatchEnding : MatchEnding
{
    protected abstract ShowInterstitialScript.AdPlacementNames Advert { get; }

    public override string SetResultText(GamePlayBase match, bool isForfeited) => isForfeited
        ? I2Utility.Format("KEY_SEASON_FORFEIT_RESULT_MSG", Words.NameOf(Words.PlayersTeam(match.pCurrMatchData)))
        : Words.Result(match.mGameResult, match.pCurrMatchData, match.mScoreCard.mScore);

    /// <summary>
    /// Only notes the reason; the score board's GiveUp sets the result and the state.
    /// </summary>
    public override void Forfeit(GamePlayBase match) => match.loseReason = GamePlayBase.LOSE_REASON_FORFEITED;

    public override void Book(GamePlayBase match, bool isForfeited)
    {
        StaticGameData.Instance.OfPlayer.pIsForeFiet = isForfeited;
        ((GamePlayFullMatch)match).Slot.Toss = TossDecision.NONE;
        match.DeleteSavedMatch();
        AdsManager.Instance?.IncreaseMatchPlayedCounter();
        AdsManager.Instance?.ShowInterstitial(Advert);
        if (match.mGameResult == GameResult.WON)
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.SERIES_WON);
    }

    public sealed override void Leave(GamePlayBase match, MatchScreenRoot root)
    {
        // Silence comes first, or it would cut off the click played next.
        SoundManager.Instance?.StopAllAudio();
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.BUTTON_CLICK);
        GoOn(match.mGameResult == GameResult.WON, root);
    }

    protected abstract void GoOn(bool hasWon, MatchScreenRoot root);
}
