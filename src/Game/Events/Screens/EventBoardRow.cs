using System.Globalization;
using Framework.Ui;

namespace Game.Events;

/// <summary>A line of the board: a heading, or a player with his country and trophies.</summary>
public sealed class EventBoardRow : Component
{
    public Label _Heading = null!;
    public TableRow _Row = null!;

    public void Show(EventBoardPanel.Line line)
    {
        (_Heading.Object.IsActive, _Row.Object.IsActive) = (line.Heading != null, line.Row != null);
        _Heading.Text = line.Heading ?? "";
        if (line.Row is not { } row)
            return;
        _Row.IsMarked = row._isUser;
        _Row.Show(
        [
            row._Rank.ToString(CultureInfo.InvariantCulture), row._Name, row.Country, row.IsComputer ? I2Utility.GetTermValue("KEY_EVENT_COMPUTER") : "",
            row._Trophies.InFigures(),
        ]);
    }
}
