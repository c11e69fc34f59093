using Game.Match;

namespace Game.Modes;

/// <summary>What a race adds to the rules: it waits for the rival, whose balls may decide it as well.</summary>
public abstract class VersusRules(int aStateId, GamePlayVersusMode aGamePlay) : MatchRules(aStateId, aGamePlay, RuleSwitches.Race)
{
    /// <summary>A race is decided, and nothing changes that any more. The season, a friendly match and the boards book it here, in the same tick.</summary>
    public static readonly Signal<GamePlayVersusMode> OnRaceDecided = new();

    /// <summary>The player's innings is over, and the rival's will decide the race.</summary>
    public static readonly Signal<GamePlayVersusMode> OnRivalAwaited = new();

    // The rival may have decided it since the last ball; the one that was being played then still goes on the card.
    public override bool IsCardComplete => false;

    protected override bool MayRevive(int cricketerId) => false;

    protected override void BallIsScored(in BallVerdict ball) => aGamePlay.Boosters.BallIsScored();

    protected override void BallStands(in BallVerdict ball)
    {
    }

    protected override void BookResult(GameResult result)
    {
        MatchUnderWay.End();
        OnRaceDecided.Raise(aGamePlay);
    }

    protected override void InningsIsClosed()
    {
        OnRivalAwaited.Raise(aGamePlay);
        aGamePlay.mUIGame?.ShowChildScreen(aGamePlay.WaitingScreen);
    }
}

public sealed class PvpStateApplyGameRule(int aStateId, GamePlayPvpMode aGamePlay) : VersusRules(aStateId, aGamePlay);

public sealed class LobbyStateApplyGameRule(int aStateId, GamePlayLobbyMode aGamePlay) : VersusRules(aStateId, aGamePlay);
