using System.Globalization;
using Framework.Ui;

namespace Game.Events;

/// <summary>A line of the board: a heading, or a player with his country and trophies.</summary>
public sealed class EventBoardRow : Component
{
    public Label _Heading = null!;
    public Panel _Row = null!;
    public Label _TextRankNum = null!;
    public Label _TextName = null!;
    public Label _Country = null!;
    public SceneObject _Computer = null!;
    public Label _TextTropyCount = null!;

    public void Show(EventBoardPanel.Line line)
    {
        (_Heading.Object.IsActive, _Row.Object.IsActive) = (line.Heading != null, line.Row != null);
        _Heading.Text = line.Heading ?? "";
        if (line.Row is not { } row)
            return;
        _TextRankNum.Text = row._Rank.ToString(CultureInfo.InvariantCulture);
        _TextName.Text = row._Name;
        _Country.Text = row.Country;
        _Computer.IsActive = row.IsComputer;
        _TextTropyCount.Text = row._Trophies.ToString("N0", CultureInfo.InvariantCulture);
        _Row.Box = World.Current.Ui.Theme.Box(row._isUser ? "table-row-marked" : "table-row");
    }
}
