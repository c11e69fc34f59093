/*
 * Compares the runs of both sides and writes the lead, the balls and the colour of the box. Show
 * is called again whenever a score changes and keeps only the prepared texts between calls. While
 * the rival plays, the lead is counted; after that, the target and the balls left.
 */
using Framework.Ui;
using Game.Match;

namespace Game.VersusUi;

/// <summary>Who is ahead by the two scores as they stand, in the middle of the score bar. Once the rival has finished it says what is still needed.</summary>
public sealed class LeadLine : Component
{
    private const int MostRuns = 100;

    public Label _LeadText = null!;
    public Label _Since = null!;

    public BoxStyle _Ahead = BoxStyle.None;
    public BoxStyle _Behind = BoxStyle.None;
    public BoxStyle _Level = BoxStyle.None;

    private Texts? texts;

    internal void Show(VersusMatchData race)
    {
        // Made at the first call, because the number of balls comes from the race. Later calls
        // reuse them, so LastBall has to stay the same.
        texts ??= new(race.LastBall);
        var (rival, own) = (race.Rival, race.Pace);
        var lead = own.Runs - rival.Runs;
        if (rival.IsOver)
        {
            // To win takes one run more than the rival: 3 behind gives 1 + 3 = 4, and level gives
            // 1.
            _LeadText.Text = lead > 0 ? I2Utility.GetTermValue("KEY_RACE_WON") : texts.Needed[1 - lead];
            _Since.Text = texts.BallsLeft[race.LastBall - own.Balls];
        }
        else
        {
            // The lead's sign picks the wording, so the number is given without it: -7 reads as 7
            // behind.
            _LeadText.Text = lead == 0 ? I2Utility.GetTermValue("KEY_RACE_LEVEL") : (lead > 0 ? texts.Ahead : texts.Behind)[Math.Abs(lead)];
            _Since.Text = texts.AfterBalls[own.Balls];
        }
        // Level counts as behind once the rival has finished, since a run is still needed to win.
        _LeadText.Parent!.Box = lead > 0 ? _Ahead : lead < 0 || rival.IsOver ? _Behind : _Level;
    }

    private sealed class Texts(int lastBall)
    {
        public readonly CountedText Ahead = new(MostRuns, static runs => I2Utility.Format("KEY_RACE_AHEAD", runs));
        public readonly CountedText Behind = new(MostRuns, static runs => I2Utility.Format("KEY_RACE_BEHIND", runs));
        public readonly CountedText Needed = new(MostRuns, static runs => I2Utility.Format("KEY_RACE_NEEDED", runs));
        public readonly CountedText BallsLeft = new(lastBall, static balls => I2Utility.Format("KEY_RACE_BALLS_LEFT", balls));
        public readonly CountedText AfterBalls = new(lastBall, balls => I2Utility.Format("KEY_RACE_AFTER_BALLS", balls, lastBall));
    }
}
