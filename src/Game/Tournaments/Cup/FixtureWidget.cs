using Framework.Ui;
using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>One fixture, as a row of the list or a box of the bracket.</summary>
public sealed class FixtureWidget : Component
{
    public FixtureSide[] _Teams = [];

    /// <summary>The row's number.</summary>
    public Label? _Number;

    /// <summary>The box's round.</summary>
    public Label? _Round;
    public Label? _WinnerTeam;

    /// <summary>Shown for the match that is played next.</summary>
    public SceneObject _Next = null!;

    public void SetFixtureWidgetData(TournamentPrefs cup, Fixture match, int number, bool isNext)
    {
        _Teams[0].Show(match.Team1, cup.userTeam, match);
        _Teams[1].Show(match.Team2, cup.userTeam, match);
        _Number?.Text = $"{number}";
        _Round?.Text = match.Winner == MATCH_TIE ? I2Utility.Format("KEY_CUP_TIED_ROUND", CupWords.Occasion(cup, match)) : CupWords.Occasion(cup, match);
        _WinnerTeam?.Text = match.Winner == MATCH_TIE ? I2Utility.Format("KEY_CUP_TIE") : CupWords.ShortName(match.Winner);
        _Next.IsActive = isNext;
    }
}
