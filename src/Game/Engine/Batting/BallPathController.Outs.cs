using Framework;
using Game.Data;
using Game.Match;
using Game.Services;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// What a ball costs the batsman: caught off a lofted shot, bowled, leg before, or a wide to his credit.
public sealed partial class BallPathController
{
    /// <summary>Half the width within which a batsman stands before his stumps.</summary>
    private const float stumpXBound = 0.2f;

    /// <summary>Half the width of the stumps, with half a ball on either side.</summary>
    private const float DrsPitchThrashHoldVal = 0.16f;

    /// <summary>How often lofted shots are caught, when that is set from afar.</summary>
    private LoftShotManipulation? _LoftShotManipulationData;
    private bool isMissJudged;

    /// <summary>Decides how the ball that was just hit or missed gets the batsman out, if it does. Once a ball.</summary>
    public void SetCurrentOutStatusForBatting()
    {
        switch (mCurrentBallResult)
        {
            case BallResult.eHit:
                mCurrentOutThroughResult = mLoftStatusForBatting && IsCaught() ? OutThroughResult.eOutThroughCatch : OutThroughResult.eNone;
                break;
            case BallResult.eMiss when !isMissJudged:
                isMissJudged = true;
                mCurrentOutThroughResult = !CheckForBowledOutPossibility() ? OutThroughResult.eNone
                    : StandsBeforeStumps && IsLBWOutPossible() ? OutThroughResult.eOutThroughLBW
                    : OutThroughResult.eOutThroughBowled;
                break;
        }
    }

    public bool CheckForBowledOutPossibility()
    {
        if (IsBowlingFTUEActive())
            mIsBowledOutPossible = false;
        return mIsBowledOutPossible;
    }

    /// <summary>The player is being taught to bowl: nothing he bowls hits the stumps.</summary>
    public bool IsBowlingFTUEActive() => mGameMode == GameMode.SEASON && Hud.TeachesBowling;

    /// <summary>Records that the stumps are broken; on a free hit or a no-ball they only fall.</summary>
    public void TriggerBoldNew()
    {
        if (!Engine.freeHitOn && !Engine.isNoBall)
            Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTBOWLED);
        Engine.mWicketKeeperScript.playWicketAnim(0);
    }

    /// <summary>A ball isn't wide when the batsman has stepped across to where it is.</summary>
    public void UpdateWideBallResult()
    {
        var side = Engine.isBatsmanLefty ? -1 : 1;
        var ball = mWideBallXPos * side;
        var batsman = StrikerX * side;
        if (ball > mMaxWideXRange ? batsman > ball : batsman < ball && ball < mMinWideXRange)
            mIsBallCanbeWideForBatting = false;
    }

    /// <summary>This ball is a wide.</summary>
    public bool GetLastBallWideStatus() => mCurrentBallResult == BallResult.eWide;

    /// <summary>The batsman has left his crease for the shot.</summary>
    public bool GetChargeStatusForBatting() =>
        mCurrentBattingAIDataHolder.GetPerfectShotName().Contains("charge", StringComparison.OrdinalIgnoreCase);

    public SceneObject GetCurrentBatsmanObj() => Engine.mCoreBattingScript.GetStrikerBatsman();

    private float StrikerX => GetCurrentBatsmanObj().Transform.Position.X;

    private bool StandsBeforeStumps => MathF.Abs(StrikerX) <= stumpXBound;

    /// <summary>Pitched outside leg never is; a ball from outside off may have turned enough.</summary>
    private bool IsLBWOutPossible()
    {
        var line = mActualPointerPos.X * (Engine.isBatsmanLefty ? -1 : 1);
        return line >= -DrsPitchThrashHoldVal && (line <= DrsPitchThrashHoldVal || RandomSource.Play.Range(0, 2) == 0);
    }

    private bool IsCaught()
    {
        if (mCurrentTimingStatus == TimingStatus.ePerfact)
            return false;
        if (_LoftShotManipulationData is { } rule)
            return GetCurrentRunRate() >= rule.CurrentRunRate && RandomSource.Play.Range(0, 100) <= rule.Probability;
        var chances = StaticGameData.Instance.pGlobalDataInstance;
        var chance = mCurrentTimingStatus is TimingStatus.eEarly or TimingStatus.eLate
            ? chances._CatchOutProbabilityForEarlyLate
            : chances._CatchOutProbabilityForTooEarlyTooLate;
        return RandomSource.Play.Range(0, 101) <= chance;
    }

    /// <summary>One rule for each length of match and difficulty may come from afar.</summary>
    private void SetQMTLoftShotManipulationData()
    {
        var match = ProfileManager.Instance.mCurrPlayingMatchData;
        var isMeant = mGameMode is GameMode.QUICK_MATCH or GameMode.TOURNAMENTS or GameMode.LIVETOURNAMENT_EVENT
            || (mGameMode is GameMode.EVENT or GameMode.SEASON && match?._gamePlayMode != GamePlayMode.BOWLING);
        if (match == null || !isMeant)
            return;
        var text = RemoteConfigHandler.GetValue(Difficulty switch
        {
            GameDifficulty.HARD => "KEY_LOFT_MOD_HARD",
            GameDifficulty.MEDIUM => "KEY_LOFT_MOD_MEDIUM",
            _ => "KEY_LOFT_MOD_EASY",
        });
        _LoftShotManipulationData = LoftShotManipulation.Read(text)?.Find(rule => rule.Over == match._BallsToPlay / 6);
    }
}
