using Framework.Ui;
using Game.Match;
using static Game.Match.BatsMan.OutResult;
using static Game.Match.eOpponentBroadCastState;

namespace Game.VersusUi;

/// <summary>One line on what the rival has just done. A boundary, a wicket or a booster of his lights it up for a moment.</summary>
public sealed class UIBroadcastSystem : Component
{
    private const float SecondsOfFlash = 2.2f;
    private const int MostRuns = 6;

    public Label BroadCastText = null!;

    /// <summary>One for each <see cref="Sign"/>. They lie over the rival's panel and nowhere else.</summary>
    public Panel[] _Signs = [];

    /// <summary>Of its own, so that what it says changes nothing in the match.</summary>
    private readonly RandomSource chance = new((ulong)RandomSource.Play.Range(0, int.MaxValue));

    /// <summary>All that it can say, cut into lines before a ball is in play.</summary>
    private readonly Dictionary<string, string[]> lines = [];

    /// <summary>The match is over, and nothing follows. The ball that has decided it would be told of after that.</summary>
    private bool isClosed;

    private enum Sign
    {
        Wicket,
        Four,
        Six,
        FreeHit,
        DoubleScore,
        BonusBall,
    }

    public void Tell(eOpponentBroadCastState news)
    {
        Say(NewsText(news));
        isClosed |= news == MatchCompleted;
    }

    public void Tell(RealtimeScoreData ball)
    {
        if (ball.ballAction == "WD")
        {
            Tell(WideBall);
            return;
        }
        var (isOut, runs, isDoubled) = (ball.ballAction == "W", RivalOver.RunsOf(ball), ball.boosterUse == eBoosterType.DOUBLE_SCORE);
        Say(isOut ? WicketText(ball.outType) : RunsText(runs, isDoubled));
        if (isOut)
            Flash(Sign.Wicket);
        else if (runs is 12 || (runs is 6 && !isDoubled))
            Flash(Sign.Six);
        else if (runs is 8 || (runs is 4 && !isDoubled))
            Flash(Sign.Four);
        else if (SignOf(ball.boosterUse) is { } used)
            Flash(used);
    }

    /// <summary>What he did last, for who has just come to look. It is no news, so nothing lights up.</summary>
    public void Repeat(RealtimeScoreData ball)
    {
        Tell(ball);
        HideSigns();
    }

    protected override void Created()
    {
        HideSigns();
        foreach (var key in Enum.GetValues<eOpponentBroadCastState>().Select(NewsText)
            .Concat(Enum.GetValues<BatsMan.OutResult>().Select(WicketText))
            .Concat(Enumerable.Range(0, MostRuns + 1).Select(static runs => RunsText(runs, isDoubled: false))))
            lines[key] = PvpBroadcastUtility.LinesOf(key);
    }

    private static string NewsText(eOpponentBroadCastState news) => news switch
    {
        GameStart => "KEY_PVP_BROADCAST_START_GAME",
        PowerPlayUsed => "KEY_PVP_BROADCAST_POWER_PLAY",
        ConnectingToOpponent => "KEY_PVP_USER_TO_CONNECT_MSG",
        WideBall => "KEY_PVP_BROADCAST_WIDE_BALL",
        GameEndForOpponent => "KEY_PVP_GAME_END",
        MatchCompleted => "KEY_PVP_MATCH_COMPLETE",
        LeftRoom => "KEY_PVP_BROADCAST_LEFT_ROOM",
        JoinedRoom => "KEY_PVP_BROADCAST_JOINED_ROOM",
        _ => "",
    };

    private static Sign? SignOf(eBoosterType booster) => booster switch
    {
        eBoosterType.FREE_HIT => Sign.FreeHit,
        eBoosterType.DOUBLE_SCORE => Sign.DoubleScore,
        eBoosterType.BONUS_BALL => Sign.BonusBall,
        _ => null,
    };

    private static string WicketText(BatsMan.OutResult how) => how switch
    {
        BOWLED => "KEY_PVP_BROADCAST_WICKET_BOWLED",
        CATCH => "KEY_PVP_BROADCAST_WICKET_CATCH",
        LBW => "KEY_PVP_BROADCAST_WICKET_LBW",
        RUNOUT => "KEY_PVP_BROADCAST_WICKET_RUNOUT",
        STUMPING => "KEY_PVP_BROADCAST_WICKET_STUMPING",
        _ => "KEY_PVP_BROADCAST_WICKET",
    };

    // What was hit, not what a booster made of it.
    private static string RunsText(int runs, bool isDoubled) => (isDoubled ? runs / 2 : runs) switch
    {
        0 => "KEY_PVP_BROADCAST_ZERO",
        1 => "KEY_PVP_BROADCAST_ONE",
        2 => "KEY_PVP_BROADCAST_TWO",
        3 => "KEY_PVP_BROADCAST_THREE",
        4 => "KEY_PVP_BROADCAST_FOUR",
        6 => "KEY_PVP_BROADCAST_SIX",
        _ => "",
    };

    // Of what there is no text for, the last one stays.
    private void Say(string key)
    {
        HideSigns();
        if (lines[key] is { Length: > 0 } known && !isClosed)
            BroadCastText.Text = chance.Pick(known);
    }

    private void Flash(Sign sign)
    {
        _Signs[(int)sign].Object.IsActive = true;
        Framework.Tweens.Tween.Call(Object, SecondsOfFlash, this, static ticker => ticker.HideSigns(), Clocks.Screen).Replacing("flash");
    }

    private void HideSigns() => Array.ForEach(_Signs, static sign => sign.Object.IsActive = false);
}
