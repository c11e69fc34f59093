using System.Numerics;
using Game.Engine;
using Game.Match;

namespace Game.Fielding;

/// <summary>Whether a hit becomes a chance, and for whom: judged by who stands nearest to where it comes down.</summary>
internal sealed class CatchChance(FieldingSide side, CoreEngineInterfaceScript engine)
{
    private const float RulesOff = -1;
    private const float NoCatchFrom = 80;
    private const float DeepFrom = 50;

    /// <summary>Where the ball would first come down.</summary>
    public Vector3 Landing { get; private set; }

    /// <summary>Who stands nearest to that; nobody when he may not catch it.</summary>
    public Fielder? Catcher { get; private set; }

    /// <summary>A loft comes down near enough to somebody to be worth weakening.</summary>
    public bool IsNearSomebody { get; private set; }

    private BallPathController Path => engine.ballPhysicsScriptRef.mBallPathController;

    public void Judge(Vector3 landing)
    {
        var rules = StaticGameData.Instance.GetBattingShotOutputHolderObj()._CatchRelatedPatchDetails;
        Landing = landing;
        // A chance that is to go down needs hands to go down from; the mark alone makes no chance.
        Catcher = !Path.mIsCatchDrop ? FieldingSide.Nearest(side.All, landing)
            : engine.compulsaryCatch ? FieldingSide.Nearest(side.Outfielders, landing) : null;
        var way = Catcher == null ? float.PositiveInfinity : Vector3.Distance(Catcher.Place, landing);
        IsNearSomebody = way <= rules._LoftCatchRequiredDistance;
        if (Catcher == null)
            return;
        if (Path.IsBowlingFTUEActive())
            Force();
        else if (rules.maxDistanceToCatch != RulesOff && rules.minDistanceToCatch != RulesOff)
            Apply(rules, Catcher, way);
    }

    private void Apply(BattingShotOutputHolder.CatchRelatedPatch rules, Fielder nearest, float way)
    {
        var isDeep = Turf.FromCentre(nearest.Place) > DeepFrom;
        if (Landing.Length() >= NoCatchFrom || nearest == side.Bowler || nearest == side.Keeper)
        {
            Refuse();
        }
        else if (engine.compulsaryCatch)
        {
            if (isDeep && way > rules.maxDistanceToCatch)
                Refuse();
        }
        else if (ProfileManager.Instance.mCurrPlayingMatchData?._currentGamePlayMode == GamePlayMode.BATTING
            && way < (isDeep ? rules.minDistanceToCatch : rules.minDistanceToCatchForInnerCircle))
        {
            Force();
        }
    }

    private void Force()
    {
        engine.setCompulsaryCatch(true);
        Path.mCurrentOutThroughResult = OutThroughResult.eOutThroughCatch;
    }

    private void Refuse()
    {
        Catcher = null;
        engine.setCompulsaryCatch(false);
        Path.mCurrentOutThroughResult = OutThroughResult.eNone;
    }
}
