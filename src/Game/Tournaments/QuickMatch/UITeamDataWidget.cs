using Framework.Ui;

namespace Game.Tournaments;

/// <summary>A team at a glance: its badge, its name and, where the template has bars for it, how strong it is.</summary>
public sealed class UITeamDataWidget : Component
{
    private const float BestRating = 100;

    public Picture _TeamLogo = null!;
    public Label _TeamName = null!;

    /// <summary>Batting, bowling, fielding.</summary>
    public Label[] _Ratings = [];
    public ProgressBar[] _RatingBars = [];

    public int teamId { get; private set; } = -1;

    public void Show(TeamDataContainer team)
    {
        teamId = team._TeamId;
        _TeamLogo.Source = FileManager.Instance.GetTeamLogoTexturesLocalResources(team._FlagId);
        _TeamName.Text = I2Utility.GetTermValue(team._DisplayName);
        foreach (var (label, bar, rating) in _Ratings.Zip(_RatingBars, [team._Rating_Bat, team._Rating_Bowl, team._Rating_Field]))
        {
            label.Text = $"{rating}";
            bar.Amount = rating / BestRating;
        }
    }
}
