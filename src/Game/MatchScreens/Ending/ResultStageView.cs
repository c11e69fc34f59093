using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Characters;

namespace Game.MatchScreens;

/// <summary>Shows behind a result how it feels: a winner cheers, a beaten man hangs his head, after a tie two shake hands.</summary>
public sealed class ResultStageView : Component, IShowsSamples
{
    public SceneObject _Won = null!;
    public SceneObject _Lost = null!;
    public SceneObject _Tied = null!;
    public FigureView _Winner = null!;
    public FigureView _Loser = null!;
    public FigureView _Own = null!;
    public FigureView _Other = null!;
    public GameResult _Sample;

    public void Show(GameResult result, MatchDataBase match) => Show(result, match.GetUserTeamInfo(), match.GetOppoTeamInfo());

    void IShowsSamples.ShowSamples(int count) => Show(_Sample, null, null);

    private void Show(GameResult result, TeamDataContainer? own, TeamDataContainer? other)
    {
        _Won.IsActive = result == GameResult.WON;
        _Tied.IsActive = result == GameResult.TIE;
        _Lost.IsActive = !_Won.IsActive && !_Tied.IsActive;
        if (!World.Current.Drawn.HasViewer)
            return;
        if (_Won.IsActive)
        {
            Pose(_Winner, own, "roar");
        }
        else if (_Lost.IsActive)
        {
            Pose(_Loser, own, "stand_beaten");
        }
        else
        {
            Pose(_Own, own, "clasp_hands");
            Pose(_Other, other, "clasp_hands");
        }
    }

    private static void Pose(FigureView view, TeamDataContainer? team, string clip)
    {
        var animator = team == null
            ? view.Show(CharacterTemplates.Fielder)
            : view.Show(CharacterTemplates.Fielder, team._JersyId, team.GetCricketer(0), team._JerseyNumberColor);
        animator.Play(clip);
    }
}
