namespace Game.Data;

/// <summary>Where the player stands on the legendary timeline.</summary>
public sealed partial class ProfileManager
{
    /// <summary>Opens the next set of legendary matches.</summary>
    public void SetUnlock() => mUserData.pSet++;

    /// <summary>The number of the current entry of the current set, counted from 1; 0 while there is no such entry.</summary>
    public int GetCurrentMatchId() =>
        StaticGameData.Instance.mList_LegendarySetOfMatchesData.ElementAtOrDefault(mUserData.pIndexOf_CurrentLegendaryModeSet)?
            .GetContentIdArray().ElementAtOrDefault(mUserData.pIndexOf_CurrentLegendaryModeSetItem)._Id ?? 0;
}
