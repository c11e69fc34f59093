using Game.VersusUi;

namespace Game.Pvp;

/// <summary>Who isn't the player's own plays for him for some matches. He pays for each of them, but every few hours a whole eleven costs nothing.</summary>
public static class PvpHiring
{
    private const string FreeAgainKey = "SEASON_DATA_FREE_HIRING";
    private const int PaidInGems = 1;

    private static ProfileManager Player => ProfileManager.Instance;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static List<HiredCricketerInfo> Hires => Record._hireCrickterList;

    private static string FreeAgain
    {
        get => Record._FreeHiringAgain ?? PlayerPrefsPlus.GetString(FreeAgainKey);
        set => PlayerPrefsPlus.SetString(FreeAgainKey, Record._FreeHiringAgain = value);
    }

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>How many matches a hire lasts.</summary>
    public static int Matches => Player.IsUserSubscribedForFeature(ESubscriptionRewards.PVP_CRICKETER_HIRE)
        ? Settings._PvpModeMaxMatchCountForHireAfterSubscription
        : Settings._PvpModeMaxMatchCountForHire;

    /// <summary>Until an eleven costs nothing again. Whoever begins a season doesn't wait.</summary>
    public static TimeSpan FreeAgainIn =>
        PvpSquad.IsTeamChosen ? UtcText.Until(FreeAgain, Now, TimeSpan.FromHours(Settings._PvpModeFreeHiringTime)) : TimeSpan.Zero;

    public static bool IsFree => FreeAgainIn == TimeSpan.Zero;

    /// <summary>Neither his own nor hired.</summary>
    public static bool IsStranger(CricketerCard card) => !card.IsOwnedByUser() && !card.IsHireByUser(IsIgnoreMatchCount: false);

    /// <summary>Of those for which he is hired.</summary>
    public static int MatchesPlayed(CricketerCard card) => card.IsHireByUser(IsIgnoreMatchCount: false) ? Math.Max(0, Matches - card.pCricketer!._HireMatchCount) : 0;

    public static Cost PriceOf(params IEnumerable<CricketerCard> cards) =>
        new(Settings._PvpModeCostType == PaidInGems ? RewardTypeEnum.ePremium : RewardTypeEnum.eGrind, cards.Where(IsStranger).Sum(static card => card.GetHireCost()));

    /// <summary>Makes it his side and hires all strangers in it, when they cost nothing or he can pay: both together, or neither.</summary>
    public static bool TryTake(LineUp side)
    {
        var (price, isFree, isTaken) = (PriceOf(side.Cards), IsFree, false);
        Player.Together(() =>
        {
            isTaken = isFree || price.TryPay();
            if (!isTaken)
                return;
            if (isFree)
                FreeAgain = price.Amount == 0 ? "" : UtcText.Write(Now.AddHours(Settings._PvpModeFreeHiringTime));
            foreach (var stranger in side.Cards.Where(IsStranger).Select(static card => card.pCricketer!._CricketerId).ToArray())
            {
                Hires.RemoveAll(spent => spent._HiredCricketerId == stranger);
                Hires.Add(new() { _HiredCricketerId = stranger, _HiredCricketerMatchCount = Matches });
            }
            PvpTeam.Choose(PvpSquad.TeamId, side.Ids);
            Player.SetPvpModeFTUETeamId(-1);
        });
        return isTaken;
    }
}
