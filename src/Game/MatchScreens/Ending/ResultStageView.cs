using Framework.Ui;
using Game.App.Screens;
using Game.Fielding;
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
    public SceneObject _Champion = null!;
    public FigureView _Lifter = null!;
    public Transform _Hands = null!;
    public Picture _Trophy = null!;
    public FigureView _Loser = null!;
    public FigureView _Own = null!;
    public FigureView _Other = null!;
    public GameResult _Sample;

    /// <summary>With <see cref="_Sample"/>: what the winner holds.</summary>
    public string? _SampleTrophy;

    public void Show(GameResult result, MatchDataBase match)
    {
        var own = Words.PlayersTeam(match);
        Show(result, own, own == match.GetUserTeamInfo() ? match.GetOppoTeamInfo() : match.GetUserTeamInfo());
    }

    /// <param name="own">The player's side.</param>
    /// <param name="other">Whom he shakes hands with after a tie.</param>
    /// <param name="trophy">What he holds up when he has won more than a match.</param>
    public void Show(GameResult result, TeamDataContainer? own, TeamDataContainer? other, string? trophy = null)
    {
        _Won.IsActive = result == GameResult.WON;
        (_Champion.IsActive, _Winner.Object.IsActive, _Trophy.Source) = (trophy != null, trophy == null, trophy);
        _Tied.IsActive = result == GameResult.TIE;
        _Lost.IsActive = !_Won.IsActive && !_Tied.IsActive;
        if (!World.Current.Drawn.HasViewer)
            return;
        if (_Won.IsActive)
        {
            if (trophy == null)
                Pose(_Winner, own, "roar");
            else
                Pose(_Lifter, own, "lift_cup");
        }
        else if (_Lost.IsActive)
        {
            Pose(_Loser, own, "hang_head");
        }
        else
        {
            Pose(_Own, own, "clasp_hands");
            Pose(_Other, other, "clasp_hands");
        }
    }

    void IShowsSamples.ShowSamples(int count) => Show(_Sample, null, null, _SampleTrophy);

    protected override void AfterTick()
    {
        if (_Lifter.Figure?.GetComponent<GetFielderHandBone>() is not { } hands)
            return;
        var middle = (hands.GetBonePositionObject()!.Transform.Position + hands.GetLeftHandBonePositionObject()!.Transform.Position) / 2;
        _Hands.LocalPosition = _Lifter.PlaceOf(middle);
    }

    private static void Pose(FigureView view, TeamDataContainer? team, string clip)
    {
        var animator = team == null
            ? view.Show(CharacterTemplates.Fielder)
            : view.Show(CharacterTemplates.Fielder, team._JersyId, team.GetCricketer(0), team._JerseyNumberColor);
        animator.Play(clip);
    }
}
