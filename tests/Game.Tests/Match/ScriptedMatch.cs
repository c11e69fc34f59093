using Framework;
using Game.App.Scenes;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Presentation.Characters;
using Game.Presentation.CutScenes;

namespace Game.Tests.Match;

/// <summary>A mode with nothing but the rules of cricket: it plays the current match of the profile and can be resumed.</summary>
internal sealed class ScriptedMatch : GamePlayBase
{
    private const int Bowlers = 5;
    private const string SaveKey = "KEY_LAST_SAVED_SCRIPTED_MATCH";

    protected override bool IsWorthSaving => mGameResult == GameResult.IN_PROGRESS;

    /// <summary>Opens the match scene for that match, with an engine that ends the balls as told.</summary>
    public static ScriptedMatch Open(MatchDataBase match, Func<ScriptedEngine.Outcome> script, string? dataFolder = null)
    {
        var world = Startup.CreateWorld(seed: 1, dataFolder);
        world.Report = (where, fault) => throw new InvalidOperationException(where, fault);
        new SceneObject("Data").AddComponent<StaticGameData>();
        var profile = new SceneObject("Profile").AddComponent<ProfileManager>();
        profile.mCurrGameMode = GameMode.QUICK_MATCH;
        profile.mCurrPlayingMatchData = match;

        MatchSetup.Define(new() { [GameMode.QUICK_MATCH] = new MatchSetup(canvas: null, () => new ScriptedMatch()) });
        var scene = new SceneObject("Match");
        scene.AddComponent<TimeLineManager>();
        scene.AddComponent(new ScriptedEngine { Script = script });
        var root = scene.AddComponent<GameManager>();
        world.Tick(2);
        return (ScriptedMatch)root.mGamePlay;
    }

    /// <summary>Bowls until the match is decided, or that many balls have been bowled.</summary>
    public ScriptedMatch Play(int balls = int.MaxValue)
    {
        var engine = (ScriptedEngine)Engine;
        for (var last = (long)engine.BallsBowled + balls; engine.BallsBowled < last && mGameResult == GameResult.IN_PROGRESS;)
        {
            if (pCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
                StartBowling();
            World.Current.Tick();
        }
        World.Current.Tick();
        return this;
    }

    public override void SaveMatch() =>
        SaveDataInBinary(SaveKey, ScoreCard.BallResultData.GetDataForBinaryWritter(mScoreCard.mSavedBallList));

    public override void DeleteSavedMatch() => DeleteDataFromBinary(SaveKey);

    public override void UpdateMyModel()
    {
    }

    public override string GetDelivery() => "";

    public override string GetUniqueMatchID() => SaveKey;

    protected internal override void Created()
    {
        mGameMode = GameMode.QUICK_MATCH;
        RegisterBallStates(new SetUp(this), new Rules(this));
    }

    protected internal override void Started()
    {
        mBattingTeam = Scorer.Team("Batter", 1, 11);
        mBowlingTeam = Scorer.Team("Fielder", Scorer.FirstBowler, 11);
        mBattingLineup = new BattingLineup(this, mBattingTeam, aRavloCricketerId: -1);
        mBowlingLineup = new BowlingLineup(this, mBowlingTeam, Scorer.FirstBowler);
        mScoreCard = new ScoreCard(this);
        if (ReadDataFromBinary(SaveKey) is { } saved)
            mScoreCard.ResumeSavedMatch(ScoreCard.BallResultData.CreateList(saved));
        if (mScoreCard.GetCurrentOverCount() > 0 && mScoreCard.GetGameRuleStruct()._IsOverFinished)
            LoadNextBowlerByPlayer(mScoreCard.GetCurrentOverCount() % Bowlers);
        mCharacterLoader = World.Current.Scenes.FindFirst<CharacterLoader>();
        if (mCharacterLoader != null)
            SetAllCharcterPosOnGround();
        mGameLoading = false;
        GetComponent<CheckStatus>()?.SetDoneStatus();
        mGameManagerRef.BroadCastGameLoadSuccssEvent();
        mGameManagerRef.StartMatch();
    }

    private sealed class SetUp(ScriptedMatch match) : StateEmpty((int)GamePlayState.STATE_INITATE_GAME)
    {
        public override void Entry() => match.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }

    private sealed class Rules(ScriptedMatch match) : StateEmpty((int)GamePlayState.STATE_APPLY_GAME_RULE)
    {
        public override void Entry()
        {
            match.mScoreCard.UpdateScore();
            var innings = match.mScoreCard.GetGameRuleStruct();
            match.mGameResult = match.pCurrMatchData.ResultAfter(innings);
            if (match.mGameResult != GameResult.IN_PROGRESS)
            {
                match.ChangeState(GamePlayState.STATE_GAME_OVER);
                return;
            }
            if (innings._IsWicket)
                match.LoadNextBatsMan();
            if (innings._IsOverFinished)
                match.LoadNextBowlerByPlayer(match.mScoreCard.GetCurrentOverCount() % Bowlers);
            match.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
        }
    }
}
