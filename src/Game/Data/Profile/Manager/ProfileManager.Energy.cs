namespace Game.Data;

/// <summary>Energy, which matches cost and time gives back, and the revives of the running match.</summary>
public sealed partial class ProfileManager
{
    public bool HasUnlimitedEnergy => IsInventoryHasItem(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy);

    public int GetMaxEnergy() => Math.Clamp(StaticGameData.Instance.pGlobalDataInstance._MaxEnergy, 0, UserProfile.MostEnergy);

    public int GetCurrEnergyCnt() => mUserProfile?._Energy.Currentvalue ?? 0;

    /// <summary>Timers rest while a match is played; who is asked for energy there gets what has come meanwhile.</summary>
    public void CatchUpEnergy() => mUserProfile?._Energy.Update(GlobalTimer.Instance.mRunningTime, error: !GlobalTimer.Instance.Ready);

    public void AddEnergy(int aEnergy)
    {
        if (mUserProfile == null)
            return;
        mUserProfile._Energy.IncreaseLevel(aEnergy);
        AccountTimers.Keep(mUserProfile._Energy);
    }

    /// <summary>False, and nothing is taken, when he hasn't so much.</summary>
    public bool ConsumeEnergy(int aNoOfEnergy)
    {
        if (HasUnlimitedEnergy)
            return true;
        if (mUserProfile == null || GetCurrEnergyCnt() < aNoOfEnergy)
            return false;
        for (var unit = 0; unit < aNoOfEnergy; unit++)
            mUserProfile._Energy.DecreaseLevel();
        AccountTimers.Keep(mUserProfile._Energy);
        return true;
    }

    public void AddReviveCount(int aRevive) => mUserData.pReviveCount += aRevive;

    public void resetReviveCount() => mUserData.pReviveCount = 0;
}
