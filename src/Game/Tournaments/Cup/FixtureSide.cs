using Framework.Ui;
using Game.Match;

namespace Game.Tournaments;

/// <summary>One team in a fixture, a bracket or the result. A template shows as much of it as it has room for.</summary>
public sealed class FixtureSide : Component
{
    private const float BeatenAlpha = 0.55f;

    public Picture _Flag = null!;
    public Label _ShortName = null!;
    public Label? _FullName;
    public Label? _Score;

    /// <summary>Shown for the player's own team.</summary>
    public SceneObject? _OwnMark;

    public void Show(int team, int own, Fixture? match = null)
    {
        _Flag.Source = CupWords.Badge(team);
        _ShortName.Text = CupWords.ShortName(team);
        _FullName?.Text = CupWords.Name(CupWords.Team(team));
        _OwnMark?.IsActive = team == own;
        _Score?.Text = match is { IsDecided: true } ? ScoreOf(match, team) : "";
        var isBeaten = match is { IsDecided: true } && team == match.LosingSide && (match.Winner >= 0 || match.StageType == TournamentStage.KnockOut);
        (GetComponent<CanvasGroup>() ?? Object.AddComponent<CanvasGroup>()).Alpha = isBeaten ? BeatenAlpha : 1;
    }

    // Of a match that was given up there is no score, and of one that nobody played no wickets.
    private static string ScoreOf(Fixture match, int team) => match.InningsOf(team) switch
    {
        { Balls: 0, Runs: 0 } => "–",
        { Wickets: < 0 or >= Matchscore.WicketsOfAnInnings } innings => $"{innings.Runs}",
        var innings => $"{innings.Runs}/{innings.Wickets}",
    };
}
