using System.Globalization;
using Game.Services;

namespace Game.Data;

/// <summary>Where the player stands on the legendary timeline, and how he gets on.</summary>
public sealed partial class ProfileManager
{
    /// <summary>For <see cref="SaveLinearProgression"/>: no match was won, but the XP may have grown.</summary>
    public const int NoSetPlayed = -1;

    public static readonly Signal OnSetUnlock = new();

    /// <summary>The furthest place that is open to him.</summary>
    public LegendaryPlace LastUnlockedPlace
    {
        get => new(mUserData.pIndexOf_LastUnlockedLegendaryModeSet, mUserData.pIndexOf_LastUnlockedLegendaryModeSetItem);
        private set => (mUserData.pIndexOf_LastUnlockedLegendaryModeSet, mUserData.pIndexOf_LastUnlockedLegendaryModeSetItem) = value;
    }

    /// <summary>The match that is being played, or was played last.</summary>
    public LegendaryPlace CurrentPlace => new(mUserData.pIndexOf_CurrentLegendaryModeSet, mUserData.pIndexOf_CurrentLegendaryModeSetItem);

    private static int SetCount => StaticGameData.Instance.GetLegendarySetOfMatchesCount();

    private bool HasXpForNextSet =>
        LastUnlockedPlace.Set + 1 is var next && next < SetCount && GetCurrUserXP() >= StaticGameData.Instance.GetLegendarySetOfMatchesInfo(next).mRequiredUserXPToUnlcokSet;

    /// <summary>Counts one more set that his XP is enough for.</summary>
    public void SetUnlock() => mUserData.pSet++;

    public void SetIndex(int aSetIndex, int aSetItemIndex) =>
        (mUserData.pIndexOf_CurrentLegendaryModeSet, mUserData.pIndexOf_CurrentLegendaryModeSetItem) = (aSetIndex, aSetItemIndex);

    /// <summary>The number of the current entry of the current set, counted from 1; 0 while there is no such entry.</summary>
    public int GetCurrentMatchId() => CurrentPlace.Index + 1;

    public int LastUnlockedMathID() => LastUnlockedPlace.Index;

    /// <summary>Nothing is left to win in the set.</summary>
    public bool IsSetCompleted(int set) =>
        LastUnlockedPlace is var front && (set < front.Set || (set == front.Set && front.IsEndOfSet && (front.IsNote || CheckReplayMatch(front.Index))));

    public bool IsLegenaryJourneyCompleted() => IsSetCompleted(SetCount - 1);

    /// <summary>Moves the furthest place on after a win in that set, and opens the next set when it is due.</summary>
    public void SaveLinearProgression(int aIndexOf_CurrentPlayingLegendarySet, bool forceUpdate)
    {
        var front = LastUnlockedPlace;
        var isSetDone = aIndexOf_CurrentPlayingLegendarySet == front.Set ? MoveOnFrom(front) : IsSetCompleted(front.Set);
        if (isSetDone && HasXpForNextSet)
            UnlockSet(forceUpdate);
    }

    public void UnlockSet(bool forceUpdate)
    {
        var set = LastUnlockedPlace.Set + 1;
        if (set + 1 is 5 or 10 or 20)
            AnalyticsEvent.FBUnlockSetEvent($"Unlocked_Set_{set + 1}");
        UnlockFirstMatchFrom(new(set, 0));
        OnSetUnlock.Raise();
        if (forceUpdate)
            SaveLegendaryProgressionData(true);
    }

    /// <summary>For developers, like the next.</summary>
    public void UnlockAll() => PutAt(new LegendaryPlace(SetCount - 1, 0).EndOfSet);

    public void ResetAll() => PutAt(default);

    private void PutAt(LegendaryPlace place)
    {
        LastUnlockedPlace = place;
        SaveLegendaryProgressionData(true);
    }

    /// <returns>Whether that was the set's last match.</returns>
    private bool MoveOnFrom(LegendaryPlace front)
    {
        var won = CurrentPlace.Item;
        if (won != front.Item && !(won < front.Item && front.IsNote))
            return false;
        if (front.IsEndOfSet)
            return true;
        UnlockFirstMatchFrom(front with { Item = front.Item + 1 });
        return LastUnlockedPlace.IsNote;
    }

    // Notes are read, not won, so they hold nobody up.
    private void UnlockFirstMatchFrom(LegendaryPlace place)
    {
        while (place.IsNote && !place.IsEndOfSet)
            place = place with { Item = place.Item + 1 };
        LastUnlockedPlace = place;
        if (place.IsMatch)
            mUserProfile?._UserData.AddOrUpdateUserData("LMatch_Count", GetCurrentMatchId().ToString(CultureInfo.InvariantCulture));
    }
}
