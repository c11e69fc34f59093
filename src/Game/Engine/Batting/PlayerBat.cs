using Game.Match;
using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>How large the player's bat is for a shot, and what kind of contact it makes.</summary>
internal sealed class PlayerBat(MatchSituation match)
{
    /// <summary>Shots that take a longer bat than usual: they are hard enough.</summary>
    private static readonly int[] ShotsWithOwnBat = [37, 64, 70, 95, 96];

    /// <summary>The chance that a ball on the edge of the bat really is edged.</summary>
    private float mEdgeChancePercentage;

    public void CheckAndUpdateCollider(ShotType action, int row)
    {
        var sizes = Tuning._BatColliderSizeDetails;
        BatSize size = match.Rules.Bat switch
        {
            ModeRules.BatBy.RequiredRate => match.LegendRow,
            ModeRules.BatBy.Nothing => sizes.ColliderSizeForMedium[0],
            _ => action == ShotType.PUSH ? sizes.ColliderSizeForEasy[0] : sizes.SizeAt(match.Difficulty, match.GetCurrentRunRate()),
        };
        mEdgeChancePercentage = size.EdgeProbabilityPercentage;
        if (ShotsWithOwnBat.Contains(row))
            match.Engine.mCoreBattingScript.UpdateColliderSizeForSepecificShot(row);
        else
            match.Engine.mCoreBattingScript.UpdateColliderSize(size.ColliderLength, size.ColliderWidth, size.ColliderDepth);
    }

    /// <param name="across">Where on the bat the ball came, from −0.5 to 0.5.</param>
    public BatContact ContactAt(float across, TimingStatus timing)
    {
        var isOnSide = Tuning._BatColliderSizeDetails.IsOnEdge(match.Difficulty, across) && GamePlayData.Instance._GamePlayParams._EnableEdge;
        if (isOnSide && RandomSource.Play.Range(0, 100) < mEdgeChancePercentage)
            return across > 0 != match.Engine.isBatsmanLefty ? BatContact.eOutsideEdge : BatContact.eInsideEdge;
        return timing switch
        {
            TimingStatus.ePerfact => BatContact.ePerfact,
            TimingStatus.eEarly => BatContact.eEarly,
            TimingStatus.eLate => BatContact.eLate,
            TimingStatus.eTooEarly => BatContact.eTooEarly,
            _ => BatContact.eTooLate,
        };
    }
}
