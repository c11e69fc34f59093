using Game.Match;

namespace Game.Engine;

/// <summary>What a delivery needs to know of the match around it: who is there, by which rules they play, and how the game stands.</summary>
internal sealed class MatchSituation
{
    public GameMode mGameMode = GameMode.SEASON;
    public MatchDataBase? aMatchDataBase;

    public static BattingShotOutputHolder Tuning => StaticGameData.Instance.GetBattingShotOutputHolderObj();

    public IEngineHud Hud { get; set; } = IEngineHud.Nobody;

    public CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    public ballphysicsScript Ball => field ??= Engine.ballPhysicsScriptRef;

    public float BallZ => Ball.Transform.Position.Z;

    public ModeRules Rules => ModeRules.Of(mGameMode);

    public GameDifficulty Difficulty => ProfileManager.Instance.GetGameDifficulty(mGameMode);

    /// <summary>
    /// The computer bats the better the harder the match is. For the player it plays the other way round, since he himself
    /// makes the more runs the easier it is.
    /// </summary>
    private GameDifficulty ComputersLevel => UserBats && Difficulty <= GameDifficulty.HARD ? GameDifficulty.HARD - (int)Difficulty : Difficulty;

    /// <summary>The player bats; else he bowls and the computer bats.</summary>
    public bool UserBats => aMatchDataBase?._currentGamePlayMode != GamePlayMode.BOWLING;

    public SceneObject Striker => Engine.mCoreBattingScript.GetStrikerBatsman();

    public float StrikerX => Striker.Transform.Position.X;

    /// <summary>Where a batsman takes guard.</summary>
    public float GuardX => Engine.mCoreBattingScript.GuardX;

    /// <summary>1 when the striker's off side lies towards +x, else −1.</summary>
    public int OffSide => Engine.isBatsmanLefty ? -1 : 1;

    public BatsMan? OnStrike => Engine.CEI_GetGamePlayBase()?.mBattingLineup?._BatsManOnStrike;

    public Matchscore? Score => Engine.CEI_GetGamePlayBase()?.mScoreCard?.mScore;

    public Chase Chase => new(Tuning, ComputersLevel, aMatchDataBase?._BallsToPlay ?? 0)
    {
        Innings = aMatchDataBase?._matchInning ?? Inning.FIRST,
        Target = aMatchDataBase?._TargetScore ?? 0,
        Runs = Score?.mRun ?? 0,
        Balls = Score?.mBall ?? 0,
        Wickets = Score?.mWicket ?? 0,
    };

    /// <summary>The player is being taught to bowl.</summary>
    public bool TeachesBowling => Rules.TeachesBowling && Hud.TeachesBowling;

    public bool IsFirstBallOfCareer =>
        Rules.TeachesBowling && StaticGameData.Instance.GetSeasonModeData()?.SeasonId == SeasonModeData.FirstSeriesId
        && aMatchDataBase is TwoInningsMatchData { _MatchIndexInFixture: 0 } && Score is { mBall: 0, mExtra: 0 };

    /// <summary>The row of the historical matches' table for the run rate that is still needed.</summary>
    public LegendTimingMeterDB LegendRow =>
        Tuning._LegendTimingMeterDB.Find(GetRequireRunRate(), static (row, rate) => rate <= row._requiredRunRate) ?? Tuning._LegendTimingMeterDB[^1];

    /// <summary>Runs an over of the side that bats.</summary>
    public float GetCurrentRunRate() => Score is { mBall: > 0 } score ? score.mRun * 6f / score.mBall : 0;

    /// <summary>What the star still has to score in an over, rounded up.</summary>
    private float GetRequireRunRate()
    {
        if (aMatchDataBase is not { } match || Score is not { } score || OnStrike is not { } star)
            return 0;
        var balls = match._BallsToPlay + ((match as LegendaryModeMatchData)?._BallsPlayed ?? 0) - score.mBall;
        return balls <= 0 ? 0 : MathF.Ceiling(MathF.Round((match._TargetScore - star.mRun - score.mExtra) * 6f / balls, 2));
    }
}
