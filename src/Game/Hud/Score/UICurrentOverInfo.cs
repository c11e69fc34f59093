using System.Globalization;
using Game.Match;
using static Game.Match.CurrentOver.BallResultType;

namespace Game.Hud;

/// <summary>The over in progress on the card.</summary>
public sealed class UICurrentOverInfo : OverStrip
{
    private bool withBoosters;

    /// <summary>The over that was drawn last.</summary>
    public CurrentOver? CurrOverObj { get; private set; }

    public RoomScoreFeed Room { get; } = new();

    private Action<int> OnNewOver => field ??= OnFirstBallOfOverReceiver;

    /// <summary>What stands in the cell of a ball.</summary>
    public static string TextOf(CurrentOver over, int ball) => over._ListBall[ball] switch
    {
        WIDE => "WD",
        WICKET or NOBALLRUNOUT => "W",

        // The over keeps only what was run or hit; the strip counts the run for the no-ball too, so that it adds up.
        NOBALL => (over._ListBallRun[ball] + 1).ToString(CultureInfo.InvariantCulture),
        _ => over._ListBallRun[ball].ToString(CultureInfo.InvariantCulture),
    };

    public void OnFirstBallOfOverReceiver(int overCount) => Clear();

    public void UpdateCurrentOverInfo(CurrentOver over) => Draw(over, isRace: false);

    /// <summary>Against another player each ball also shows the booster that it was played with.</summary>
    public void UpdateCurrentOverInfoPVP(CurrentOver over) => Draw(over, isRace: true);

    /// <summary>In a room the other player hears of the ball too.</summary>
    public void UpdateCurrentOverInfoLobby(CurrentOver over, ScoreCard scoreCard)
    {
        UpdateCurrentOverInfoPVP(over);
        Room.Add(over, scoreCard);
    }

    protected override void Enabled() => GamePlayBase.RegisterFirstBallOfOverTriggerCallBack(OnNewOver);

    protected override void Disabled() => GamePlayBase.UnRegisterFirstBallOfOverTriggerCallBack(OnNewOver);

    protected override (string Text, Kind Kind, int Runs, eBoosterType Booster) BallAt(int index)
    {
        var over = CurrOverObj!;
        var kind = over._ListBall[index] switch
        {
            WICKET => Kind.Wicket,
            NOBALL => Kind.NoBall,
            NOBALLRUNOUT => Kind.NoBallWicket,
            WIDE => Kind.Wide,
            _ => Kind.Plain,
        };
        return (TextOf(over, index), kind, over._ListBallRun[index], withBoosters ? over._ListBoosterBall[index] : eBoosterType.NONE);
    }

    private void Draw(CurrentOver over, bool isRace)
    {
        (CurrOverObj, withBoosters) = (over, isRace);
        Draw(over._ListBall.Count);
    }
}
