using Game.App.Screens;
using Framework.Ui;
using Game.Home;

namespace Game.Tournaments;

/// <summary>Shows who was to play whom, and lets the player go on or, after a question, start anew.</summary>
public abstract class ResumeScreen : ModeScreen
{
    /// <summary>The player's side, then the other.</summary>
    public UITeamDataWidget[] _Sides = [];
    public Label _Details = null!;

    public enum Button_Tag
    {
        NewMatch,
        ResumeMatch,
    }

    /// <summary>The keys of what he is asked before all is thrown away.</summary>
    protected abstract (LocalizationKey Title, LocalizationKey Body) Question { get; }

    public void OnButtonClick(Button_Tag tag)
    {
        if (!IsReady || MainContoller.pInstance.IsFading)
            return;
        if (tag == Button_Tag.ResumeMatch)
            Resume();
        else
            Dialogs.Confirm(Question.Title, Question.Body, StartAnew);
    }

    protected void ShowSides(TeamDataContainer own, TeamDataContainer opponent, string details)
    {
        _Sides[0].Show(own);
        _Sides[1].Show(opponent);
        _Details.Text = details;
    }

    protected abstract void Resume();

    protected abstract void StartAnew();
}
