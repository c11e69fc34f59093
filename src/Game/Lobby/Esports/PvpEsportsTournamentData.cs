using Game.Backend;

namespace Game.Lobby;

/// <summary>The tournament of the week, as it stands for the player.</summary>
public sealed class PvpEsportsTournamentData(GWPvpEsportsTournament told)
{
    private int units = told.tournament_energy.units;
    private DateTime refill = told.tournament_energy.next_update;

    public string mTournamentId => told.id ?? "";

    /// <summary>To which a match's points are added.</summary>
    public string ScoreName => told.daily_leaderboard_scoring_field ?? "";

    /// <summary>He has signed up, so that his points can take him to the knock-out lists.</summary>
    public bool mIsRegisteredUser { get; internal set; } = told.is_registered_user;

    public bool MayRegister => !mIsRegisteredUser && Now < told.user_registration_expiry;

    public TimeSpan TimeLeft => told.end_time - Now;

    public TimeSpan TimeToRegister => told.user_registration_expiry - Now;

    public int MostEnergy => told.max_refill;

    /// <summary>One for each match. All of it comes back at once.</summary>
    public int Energy => TimeToRefill > TimeSpan.Zero ? units : MostEnergy;

    public TimeSpan TimeToRefill => refill - Now;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>A match has begun.</summary>
    internal void TakeEnergy()
    {
        units = Math.Max(0, Energy - 1);
        if (TimeToRefill <= TimeSpan.Zero)
            refill = Now.AddHours(told.auto_refill_time);
    }

    internal void ReturnEnergy() => units = Math.Min(MostEnergy, Energy + 1);
}
