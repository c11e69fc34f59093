using Framework;
using Game.Match;

namespace Game.Data;

/// <summary>The player, and the match he has chosen to play. One sits in the game from start to end.</summary>
public sealed partial class ProfileManager : Component
{
    /// <summary>The mode of the match being set up or played.</summary>
    public GameMode mCurrGameMode;

    /// <summary>The match being set up or played; it stays until the next one is chosen.</summary>
    public MatchDataBase? mCurrPlayingMatchData;

    public static ProfileManager Instance { get; private set; } = null!;

    protected override void Created() => Instance = this;
}
