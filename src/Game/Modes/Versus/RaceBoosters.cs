using Game.Engine;
using Game.Match;

namespace Game.Modes;

/// <summary>The boosters that the player spends in a race, at most one a ball. One is taken from him when its ball is scored; a wide or a no-ball leaves it to him.</summary>
public sealed class RaceBoosters(GamePlayVersusMode match)
{
    private readonly Dictionary<eBoosterType, int> taken = [];

    /// <summary>Ids of those that were taken from him.</summary>
    public List<int> Paid { get; } = [];

    /// <summary>For the coming ball.</summary>
    public eBoosterType Chosen { get; private set; }

    /// <summary>How many he may still use in this match.</summary>
    public int Left => match.Race._BoosterPerMatch - taken.Values.Sum();

    /// <summary>A lesson gives this one away.</summary>
    public bool IsNextFree { get; set; }

    private static GlobalData Items => StaticGameData.Instance.pGlobalDataInstance;

    private CoreEngineInterfaceScript Engine => match.pGameManagerRef.mCoreEngineRef;

    public int TakenOf(eBoosterType booster) => taken.GetValueOrDefault(booster);

    public bool Has(eBoosterType booster) => IsNextFree || (Left > 0 && ProfileManager.Instance.GetInventoryItemCount(ItemOf(booster)) > 0);

    /// <summary>After a no-ball the next one is a free hit without any.</summary>
    public bool MayUse(eBoosterType booster) => Has(booster) && !(booster == eBoosterType.FREE_HIT && match.mScoreCard.mScore.IsFreeHitDue);

    /// <summary>Chosen again it is put back.</summary>
    public void Choose(eBoosterType booster) => Set(booster == Chosen || !MayUse(booster) ? eBoosterType.NONE : booster);

    /// <summary>The ball that it was chosen for is on the card.</summary>
    internal void BallIsScored()
    {
        if (Chosen != eBoosterType.NONE && match.mScoreCard.mCurrBallResultParameter._IsValidBall)
        {
            taken[Chosen] = TakenOf(Chosen) + 1;
            if (!IsNextFree && ProfileManager.Instance.ConsumeItemFromInvetory(ItemOf(Chosen), 1))
                Paid.Add(ItemOf(Chosen));
            IsNextFree = false;
        }
        Set(eBoosterType.NONE);
    }

    private static int ItemOf(eBoosterType booster) => booster switch
    {
        eBoosterType.FREE_HIT => Items._StoreItemIdForBoosterFreeHit,
        eBoosterType.BONUS_BALL => Items._StoreItemIdForBoosterBonusBall,
        _ => Items._StoreItemIdForBoosterDoubleScore,
    };

    private void Set(eBoosterType booster)
    {
        Engine.CEI_SetBonusBallStatus(booster == eBoosterType.BONUS_BALL);
        Engine.CEI_SetDoubleScore(booster == eBoosterType.DOUBLE_SCORE);
        Engine.CEI_SetFreeHitStatus(booster == eBoosterType.FREE_HIT || match.mScoreCard.mScore.IsFreeHitDue);
        BoosterUtility.currentBooster = (int)booster;
        Chosen = booster;
    }
}
