/*
 * Draws an over as a row of reused cells. Created makes the cells once and empties them; after
 * that a subclass calls Draw with the number of balls, and Draw asks its BallAt for each ball that
 * has a cell. Text and booster come from the subclass, while the background is picked here from
 * kind and runs.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.Match;

namespace Game.Hud;

/// <summary>The balls of an over, a cell for each, extras too. Of a long over the last ones are seen.</summary>
public abstract class OverStrip : Component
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

    protected enum Kind
    {
        Plain,
        Wide,
        NoBall,
        Wicket,

        /// <summary>A run-out off a no-ball.</summary>
        NoBallWicket,
    }

    public IReadOnlyList<OverCell> Cells => cells;

    protected override void Created()
    {
        cells = [.. Enumerable.Range(0, MAX_BALL).Select(_ => _Cell.Create<OverCell>(_Cells.Object))];
        Clear();
    }

    protected void Clear() => Draw(0);

    protected void Draw(int balls)
    {
        // Ten balls give 2, so the cells show balls 2 to 9; up to eight balls give 0.
        var first = Math.Max(0, balls - MAX_BALL);
        for (var cell = 0; cell < MAX_BALL; cell++)
        {
            cells[cell].Object.IsActive = first + cell < balls;
            // Past the last ball BallAt isn't called, so Clear works before a subclass has an over
            // to read.
            if (first + cell >= balls)
                continue;
            var (text, kind, runs, booster) = BallAt(first + cell);
            cells[cell].Show(text, kind == Kind.Wicket ? _ColorTxtWicket : _ColorTxt, BackgroundOf(kind, runs));
            cells[cell].ShowBooster(booster);
        }
    }

    protected abstract (string Text, Kind Kind, int Runs, eBoosterType Booster) BallAt(int index);

    // Eight and twelve are boundaries that counted double.
    private Rgba BackgroundOf(Kind kind, int runs) => kind switch
    {
        Kind.Wicket => _ColorBgWicket,
        Kind.NoBall or Kind.NoBallWicket => _ColorBgNoBall,
        not Kind.Wide when runs is 4 or 6 or 8 or 12 => _ColorBgSixFour,
        _ => _ColorBg,
    };
}
