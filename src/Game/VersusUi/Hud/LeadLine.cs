using Framework.Ui;
using Game.Match;

namespace Game.VersusUi;

/// <summary>Who is ahead at this ball, in the middle of the score bar. Once the rival has finished it says what is still needed.</summary>
public sealed class LeadLine : Component
{
    public Label _LeadText = null!;
    public Label _Since = null!;

    public BoxStyle _Ahead = BoxStyle.None;
    public BoxStyle _Behind = BoxStyle.None;
    public BoxStyle _Level = BoxStyle.None;

    internal void Show(VersusMatchData race)
    {
        var (rival, own) = (race.Rival, race.Pace);
        var lead = own.LeadOver(rival.Pace);
        if (rival.IsOver)
        {
            lead = own.Runs - rival.Runs;
            _LeadText.Text = lead > 0 ? I2Utility.GetTermValue("KEY_RACE_WON") : I2Utility.Format("KEY_RACE_NEEDED", 1 - lead);
            _Since.Text = I2Utility.Format("KEY_RACE_BALLS_LEFT", race.LastBall - own.Balls);
        }
        else
        {
            _LeadText.Text = lead == 0 ? I2Utility.GetTermValue("KEY_RACE_LEVEL") : I2Utility.Format(lead > 0 ? "KEY_RACE_AHEAD" : "KEY_RACE_BEHIND", Math.Abs(lead));
            _Since.Text = I2Utility.Format("KEY_RACE_AFTER_BALLS", Math.Min(own.Balls, rival.Balls), race.LastBall);
        }
        _LeadText.Parent!.Box = lead > 0 ? _Ahead : lead < 0 || rival.IsOver ? _Behind : _Level;
    }
}
