using System.Runtime.InteropServices;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Match;

/// <summary>What a wicket and the runs taken mean for the two at the crease.</summary>
public partial class ScoreCard
{
    /// <summary>Enters the dismissal of the last ball on the right batsman.</summary>
    protected virtual void HandleBatsManOut()
    {
        if (mCurrBallResultParameter._Isout)
            Dismiss(Dismissed(mCurrBallResultParameter) == DismissedBatsman.NonStriker
                ? mBattingLineup._BatsManNonStrike
                : mBattingLineup._BatsManOnStrike);
    }

    protected void Dismiss(BatsMan batsman)
    {
        batsman.UpdateOutParameter(
            mCurrBallResultParameter, mBowlingLineup.GetCurrBowler()._IndexTeam, mCurrBallResultParameter._FielderId);
        if (batsman.mIsOut)
            CollectionsMarshal.AsSpan(mScore.mFallOfWicketList)[^1].Batsman = batsman;
    }

    // A batsman out while running is the one who was going to the end where the wicket was broken.
    private static DismissedBatsman Dismissed(in BallResultParameterStruct ball) => ball switch
    {
        { _Dismissed: not DismissedBatsman.AsTheyRan } => ball._Dismissed,
        { _Outresult: Kind.RUNOUT } when int.IsOddInteger(ball._ThisBallRun) == ball._IsOutAtBowlerEnd => DismissedBatsman.NonStriker,
        _ => DismissedBatsman.Striker,
    };

    // The new batsman has taken no one's end yet: the places at the crease are still those before the wicket.
    private static bool HaveChangedEnds(in BallResultParameterStruct ball) => ball switch
    {
        // Out while running at the keeper's end, the new one faces; at the bowler's end, the one who stays.
        { _Isout: true, _Outresult: Kind.RUNOUT or Kind.OBSTRUCTING_FIELD } => (Dismissed(ball) == DismissedBatsman.NonStriker) != ball._IsOutAtBowlerEnd,
        { _Isout: true } => int.IsOddInteger(ball._ThisBallRun) != ball._IsBatsmanCrossed,
        { _IsFour: true } or { _IsSix: true } => false,
        _ => int.IsOddInteger(ball._ThisBallRun),
    };

    private void HandleStrikeChange()
    {
        mBattingLineup.mIsStrikerChanged = false;
        if (HaveChangedEnds(mCurrBallResultParameter))
            mBattingLineup.ChangeStrike();
        if (mCurrBallResultParameter.CountsInOver && mScore.GetCurrentOver().IsComplete)
            mBattingLineup.ChangeStrike();
    }
}
