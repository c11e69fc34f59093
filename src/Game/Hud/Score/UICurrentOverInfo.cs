using System.Globalization;
using Framework.Graphics;
using Framework.Ui;
using Game.Match;
using static Game.Match.CurrentOver.BallResultType;

namespace Game.Hud;

/// <summary>The over in progress: a cell for each ball, extras too. Of a long over the last ones are seen.</summary>
public sealed class UICurrentOverInfo : Component
{
    public const int MAX_BALL = 8;

    public Panel _Cells = null!;
    public UiTemplate _Cell = null!;

    public Rgba _ColorBg;
    public Rgba _ColorTxt;
    public Rgba _ColorBgSixFour;
    public Rgba _ColorBgNoBall;
    public Rgba _ColorBgWicket;
    public Rgba _ColorTxtWicket;

    private OverCell[] cells = [];

    /// <summary>The over that was drawn last.</summary>
    public CurrentOver? CurrOverObj { get; private set; }

    public RoomScoreFeed Room { get; } = new();

    public IReadOnlyList<OverCell> Cells => cells;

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

    public void OnFirstBallOfOverReceiver(int overCount)
    {
        foreach (var cell in cells)
            cell.Object.IsActive = false;
    }

    public void UpdateCurrentOverInfo(CurrentOver over) => Draw(over, withBoosters: false);

    /// <summary>Against another player each ball also shows the booster that it was played with.</summary>
    public void UpdateCurrentOverInfoPVP(CurrentOver over) => Draw(over, withBoosters: true);

    /// <summary>In a room the other player hears of the ball too.</summary>
    public void UpdateCurrentOverInfoLobby(CurrentOver over, ScoreCard scoreCard)
    {
        UpdateCurrentOverInfoPVP(over);
        Room.Add(over, scoreCard);
    }

    protected override void Created()
    {
        cells = [.. Enumerable.Range(0, MAX_BALL).Select(_ => _Cell.Create<OverCell>(_Cells.Object))];
        OnFirstBallOfOverReceiver(0);
    }

    protected override void Enabled() => GamePlayBase.RegisterFirstBallOfOverTriggerCallBack(OnNewOver);

    protected override void Disabled() => GamePlayBase.UnRegisterFirstBallOfOverTriggerCallBack(OnNewOver);

    private void Draw(CurrentOver over, bool withBoosters)
    {
        CurrOverObj = over;
        var first = Math.Max(0, over._ListBall.Count - MAX_BALL);
        for (var cell = 0; cell < MAX_BALL; cell++)
        {
            var ball = first + cell;
            cells[cell].Object.IsActive = ball < over._ListBall.Count;
            if (ball >= over._ListBall.Count)
                continue;
            var kind = over._ListBall[ball];
            cells[cell].Show(TextOf(over, ball), kind == WICKET ? _ColorTxtWicket : _ColorTxt, BackgroundOf(kind, over._ListBallRun[ball]));
            cells[cell].ShowBooster(withBoosters ? over._ListBoosterBall[ball] : eBoosterType.NONE);
        }
    }

    // Eight and twelve are boundaries that counted double.
    private Rgba BackgroundOf(CurrentOver.BallResultType kind, int runs) => kind switch
    {
        WICKET => _ColorBgWicket,
        NOBALL or NOBALLRUNOUT => _ColorBgNoBall,
        not WIDE when runs is 4 or 6 or 8 or 12 => _ColorBgSixFour,
        _ => _ColorBg,
    };
}
