using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Characters;
using static Game.Fielding.FieldPresetData;

namespace Game.Modes;

/// <summary>A match of an event: one short chase with the player's own cards. It can't be left and resumed, and nothing is taken back.</summary>
public sealed class GamePlayEventMode : GamePlayBase
{
    private int[] mPowerPlayOvers = [];
    private MatchScreenRoot? mUIGame;

    public override void ShowHUD(bool show)
    {
        if (show)
            mUIGame?.ShowHUD();
        else
            mUIGame?.HideHUD();
    }

    public override BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = GetOverPowerPlayStatus(mScoreCard.mScore.mBall / CurrentOver.BallsInOver + 1);
        AnnouncePowerPlay(isPowerPlay);
        return SetField(GamePlayData.Instance._GamePlayParams._FieldPresets, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <param name="over">The first is 1.</param>
    public bool GetOverPowerPlayStatus(int over) => mPowerPlayOvers.Contains(over);

    public override void UpdateMyModel() => mCharacterLoader?.UpdateBatsmanModelDetails(mBattingLineup.mUpdatedBatsman, mBattingTeam);

    public override string GetUniqueMatchID() => "EVENT_MODE_SAVED_MATCH_DATA";

    public override string GetDelivery() => "";

    public override void SaveMatch()
    {
    }

    public override void DeleteSavedMatch() => mGameOverFlag = true;

    public override void Replay() => throw NoSecondChance();

    public override void Restart() => throw NoSecondChance();

    public override void Revive() => throw NoSecondChance();

    public override void CancelRevive() => throw NoSecondChance();

    protected override void Created()
    {
        mGameMode = GameMode.EVENT;
        RegisterBallStates(new EMStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this), new EMStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }

    protected override void Started()
    {
        mUIGame = World.Current.Scenes.FindFirst<MatchScreenRoot>();
        mCharacterLoader = World.Current.Scenes.FindFirst<CharacterLoader>();
        Object.AddComponent<CutSceneCards>();
        StartTask(LoadGame());
    }

    private static NotSupportedException NoSecondChance() => new("Nothing is taken back in a match of an event");

    private IEnumerator<Wait> LoadGame()
    {
        yield return Wait.For(StartTask(MatchLoader.LoadTables()));
        if (MatchLoader.LeaveWithoutTables(Object.Scene))
            yield break;
        mPowerPlayOvers = StaticGameData.Instance.GetEventModePowerPlayDetail(pCurrMatchData._BallsToPlay / CurrentOver.BallsInOver);
        SetUpElevens(MatchLoader.StarId);
        yield return Wait.For(StartTask(new MatchLoader(this).LoadSides()));
        mGameLoading = false;
        GetComponent<CheckStatus>()?.SetDoneStatus();
        mGameManagerRef.BroadCastGameLoadSuccssEvent();
        mGameManagerRef.StartMatch();
    }
}
