/*
 * Teaches a newcomer to fill the first places of the side on a LineUpScreen. Begin ends what was
 * going on, then Tell shows the tips one by one, each opening the next when its callback runs, and
 * after the last it starts Show as a task on the screen. Show animates the hand through Carry and
 * puts the first batsman in by itself if the side is still empty.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Hud;
using Game.Presentation.Cards;

namespace Game.VersusUi;

/// <summary>
/// A newcomer's first side: some tips, then a hand carries the first batsman to the top of the order, and shows the way again
/// now and then until somebody stands beside him.
/// </summary>
internal sealed class LineUpLesson(LineUpScreen screen)
{
    private const int Learnt = 2;
    private const float SecondsOfWay = 1.4f;
    private const float SecondsBetween = 3;

    private readonly LessonPointer hand = LessonPointer.Create(screen.Object);
    private Spotlight? tip;
    /// <summary>
    /// Raised by End, so a Show that was started with an older number finds that it no longer
    /// matches and stops at its next check.
    /// </summary>
    private int run;

    public void Begin(ReadOnlyMemory<(Widget? About, string Text)> tips)
    {
        End();
        Tell(tips);
    }

    public void End()
    {
        run++;
        hand.Hide();
        if (tip is { IsAlive: true })
            tip.Close();
    }

    private void Tell(ReadOnlyMemory<(Widget? About, string Text)> tips)
    {
        if (tips.IsEmpty)
            screen.StartTask(Show(run));
        else
            tip = Spotlight.Show(tips.Span[0].About, tips.Span[0].Text, () => Tell(tips[1..]));
    }

    private IEnumerator<Wait> Show(int of)
    {
        if (!screen.Side.Cards.Any() && FirstBatsman() is { } first)
        {
            foreach (var wait in Carry(first, () => of == run))
                yield return wait;
            // The player may have placed a card himself while the hand was moving, so the side is
            // looked at again before place 0 is filled.
            if (of == run && !screen.Side.Cards.Any())
                screen.Put(first.GetMyCricketerCard()!, 0);
            hand.Hide();
        }
        while (IsNeeded())
        {
            yield return Wait.Seconds(SecondsBetween, Clocks.Screen);
            if (IsNeeded() && FirstBatsman() is { } next)
                foreach (var wait in Carry(next, IsNeeded))
                    yield return wait;
            hand.Hide();
        }

        // With Learnt at 2, one man in the side keeps the hand coming back and a second ends it.
        bool IsNeeded() => of == run && screen.Side.Cards.Count() < Learnt;
    }

    private UiCricketerCard? FirstBatsman() => screen._Cards.Object.GetComponentsInChildren<UiCricketerCard>()
        .FirstOrDefault(card => card.GetMyCricketerCard() is { pCricketer._PlayingMode: Cricketer.Mode.BATSMAN } batsman && !screen.Side.Has(batsman));

    private IEnumerable<Wait> Carry(UiCricketerCard card, Func<bool> isNeeded)
    {
        var place = screen._Places.Object.GetComponentsInChildren<UiCricketerBlock>().First(static block => block.mCricketerCard == null).mBlockImg;
        var ticks = SecondsOfWay * World.TicksPerSecond;
        // The share runs from 0 towards 1; the loop breaks off early when the card's view is gone
        // or the hint isn't needed.
        for (var tick = 0; tick <= ticks && card.IsAlive && isNeeded(); tick++)
        {
            var share = tick / ticks;
            hand.Touch(Vector2.Lerp(card._ButtonCard.ScreenPosition, place.ScreenPosition, Ease.Smooth(share)));
            yield return Wait.NextTick;
        }
    }
}
