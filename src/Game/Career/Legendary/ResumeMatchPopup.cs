using System.Text.RegularExpressions;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;

namespace Game.Career;

/// <summary>Names the historical match that is still unfinished, and the reputation that giving it up would cost.</summary>
public sealed partial class ResumeMatchPopup : UiDialog
{
    public Label TextRP = null!;

    public string pTextRP
    {
        get => TextRP.Text;
        set => TextRP.Text = value;
    }

    /// <summary>The text's first pair of brackets stands for the player's team, its second for the other.</summary>
    public void SetTemaName(int matchIndex)
    {
        var tables = StaticGameData.Instance;
        var match = tables.GetLegendaryMatchInfo(matchIndex)!;
        var teams = new Queue<int>([match._PlayerTeamId, match._OpponentTeamId]);
        SetBodyText(Brackets().Replace(
            I2Utility.GetTermValue("KEY_INCOMPLETE_MATCH_POPUP_INFO"), _ => I2Utility.GetTermValue(tables.GetTeamInfo(teams.Dequeue(), GameMode.LEGEND)!._DisplayName), teams.Count));
    }

    [GeneratedRegex(@"\[[^\]]*\]")]
    private static partial Regex Brackets();
}
