using static Game.Home.TopBarLayout.Piece;

namespace Game.Home;

/// <summary>What the top bar shows in one part of the game, beside what it always shows: name, level, coins, gems and inbox.</summary>
public sealed record TopBarLayout(TopBarLayout.Piece Pieces, params SetRewardType[] Counters)
{
    public static readonly TopBarLayout Home = new(Profile | Rank | Settings | Extras);
    public static readonly TopBarLayout Legendary = new(Profile | Energy, SetRewardType.RP);
    public static readonly TopBarLayout Pvp = new(VersusColour | CardPacks, SetRewardType.LEAGUE_TICKET, SetRewardType.CHAMPIONS_PVP_TICKET);
    public static readonly TopBarLayout PvpMain = new(Profile, SetRewardType.LEAGUE_TICKET, SetRewardType.CHAMPIONS_PVP_TICKET);
    public static readonly TopBarLayout Lobby = new(VersusColour, SetRewardType.FRIENDS_TICKET, SetRewardType.SOCIALCURRENCY);
    public static readonly TopBarLayout Events = new(Profile, SetRewardType.INVENTORY_ITEM);
    public static readonly TopBarLayout QMTournament = new(Rank, SetRewardType.TOURNAMENT_TICKETS);
    public static readonly TopBarLayout Store = new(None, SetRewardType.INVENTORY_ITEM, SetRewardType.TOURNAMENT_TICKETS);
    public static readonly TopBarLayout Playoff = new(Profile, SetRewardType.PLAYOFF_TOKEN);

    [Flags]
    public enum Piece
    {
        None = 0,

        /// <summary>The player's name can be pressed.</summary>
        Profile = 1,
        Energy = 2,
        Rank = 4,
        Settings = 8,

        /// <summary>Gold pass, subscription and the way out of the game.</summary>
        Extras = 16,
        VersusColour = 32,

        /// <summary>The packs that the season against others has on offer.</summary>
        CardPacks = 64,
    }

    public bool Has(Piece piece) => Pieces.HasFlag(piece);

    public bool Shows(SetRewardType kind) => kind switch
    {
        SetRewardType.GRINDCURRENCY or SetRewardType.PREMIUMCURRENCY or SetRewardType.XP => true,
        SetRewardType.ENERGY => Has(Energy),
        _ => Counters.Contains(kind),
    };

    /// <summary>With a counter for each of these, and nothing that would take their room.</summary>
    public TopBarLayout Making(IReadOnlyCollection<SetRewardType> kinds) => kinds.All(Shows)
        ? this
        : new(Pieces & ~(Rank | Extras) | (kinds.Contains(SetRewardType.ENERGY) ? Energy : None), [.. Counters, .. kinds]);
}
