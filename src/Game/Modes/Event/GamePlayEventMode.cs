using Game.Match;
using static Game.Fielding.FieldPresetData;

namespace Game.Modes;

/// <summary>A match of an event: one short chase with the player's own cards. It can't be left and resumed, and nothing is taken back.</summary>
public sealed class GamePlayEventMode : LoadedMatch
{
    private int[] mPowerPlayOvers = [];
    private EMStateApplyGameRule rules = null!;

    public override BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = GetOverPowerPlayStatus(mScoreCard.mScore.mBall / CurrentOver.BallsInOver + 1);
        AnnouncePowerPlay(isPowerPlay);
        return SetField(GamePlayData.Instance._GamePlayParams._FieldPresets, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <summary>Whoever leaves has lost, and that is booked as any other defeat.</summary>
    public void GiveUp() => Decide(GameResult.LOST, LOSE_REASON_FORFEITED);

    public void Decide(GameResult result, string? loseReason = null) => rules.Decide(result, loseReason);

    /// <param name="over">The first is 1.</param>
    public bool GetOverPowerPlayStatus(int over) => mPowerPlayOvers.Contains(over);

    public override void UpdateMyModel() => mCharacterLoader?.UpdateBatsmanModelDetails(mBattingLineup.mUpdatedBatsman, mBattingTeam);

    public override string GetUniqueMatchID() => "EVENT_MODE_SAVED_MATCH_DATA";

    public override string GetDelivery() => "";

    public override void SaveMatch()
    {
    }

    public override void DeleteSavedMatch() => mGameOverFlag = true;

    protected override void Created()
    {
        mGameMode = GameMode.EVENT;
        rules = new((int)GamePlayState.STATE_APPLY_GAME_RULE, this);
        RegisterBallStates(new EMStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this), rules);
    }

    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        mPowerPlayOvers = StaticGameData.Instance.GetEventModePowerPlayDetail(pCurrMatchData._BallsToPlay / CurrentOver.BallsInOver);
        SetUpElevens();
        return loader.LoadSides();
    }

    protected override BowlingLineup MakeBowlingLineup() => new(this, mBowlingTeam, aCurrentBowlerId: -1);
}
