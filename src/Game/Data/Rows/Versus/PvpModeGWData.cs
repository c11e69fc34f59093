namespace Game.Data;

/// <summary>Where the player stands in the season against others.</summary>
public sealed class PvpModeGWData
{
    public string _CurrentSeasonID = "";
    public int _CurrentUserTeamID = -1;

    /// <summary>From 1, the lowest.</summary>
    public int _CurrentLeague = 1;

    /// <summary>League points.</summary>
    public long _CurrentTrophy;
    public int _CurrentWinStreak;

    /// <summary>0 until it is worked out from the team.</summary>
    public double _CurrentTeamRating;
    public int _CurrentTeamBattingStrength;
    public int _CurrentTeamBowlingStrength;

    /// <summary>The last innings.</summary>
    public double _CurrentRunRate;
    public int _CurrentBallPlay;
    public int _CurrentWicket;
    public int _CurrentRun;

    public int _CurrentMatchCount;
    public bool _TeamSelect;
    public bool _FTUE;
    public List<HiredCricketerInfo> _hireCrickterList = [];

    /// <summary>His eleven; none in a record that is older than this field.</summary>
    public int[]? _LineUp;

    /// <summary>When a whole eleven costs nothing again; empty when it does now.</summary>
    public string? _FreeHiringAgain;

    /// <summary>The last results, the oldest first.</summary>
    public List<PvpGhostData> _listGhostData = [];

    /// <summary>The match that has begun and isn't decided. Its defeat is booked already.</summary>
    public PvpOpenMatch? _OpenMatch;

    /// <summary>He has paid to enter the next match, and may look for an opponent as often as he likes.</summary>
    public bool _IsEntryPaid;

    /// <summary>Coins for a champions match that hasn't begun.</summary>
    public int _WagerPaid;

    /// <summary>Wins in the running stage of the streak.</summary>
    /// <param name="isUi">A stage that has just been completed shows as full, not as empty.</param>
    public int GetWinStreakModulus(bool isUi) =>
        _CurrentWinStreak % StaticGameData.mPVPWinstreakModulus is var wins && wins == 0 && isUi && _CurrentWinStreak > 0 ? StaticGameData.mPVPWinstreakModulus : wins;

    /// <summary>Which stage of the streak he is in, counted from 1.</summary>
    public int GetWinStreakSlot() => Math.Max(0, _CurrentWinStreak) / StaticGameData.mPVPWinstreakModulus + 1;
}

/// <summary>What a match that doesn't end in defeat gives back.</summary>
public sealed class PvpOpenMatch
{
    /// <summary>League points.</summary>
    public long PointsTaken;
    public int WinStreak;

    /// <summary>When the round ends in which it began.</summary>
    public DateTime RoundEnd = DateTime.MaxValue;
}
