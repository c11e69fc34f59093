/*
 * Leads the player through the questions of a round and sends his answers together after the last.
 * The number of answers given is also the index of the question shown, so the two can't drift
 * apart. Begin must follow the opening; each SurveyAnswer row then hands its index to Choose, and
 * Sent closes the sheet or lets the last question be tried again.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Home;

/// <summary>Today's questions, one after the other. However it ends, it reports 1.</summary>
public sealed class SurveySheet : UiDialog
{
    public Label _Step = null!;
    public ProgressBar _Way = null!;
    public Label _Question = null!;
    public Rows _Answers = null!;

    private readonly List<int> answers = [];
    private List<SurveyQuestion> questions = [];

    public void Begin(SurveyRound round)
    {
        questions = round.Questions;
        ShowQuestion();
    }

    public void Choose(int answer)
    {
        // With all answers given, the sending is under way, and further presses must not add to
        // the list.
        if (answers.Count == questions.Count)
            return;
        answers.Add(answer);
        if (answers.Count < questions.Count)
        {
            ShowQuestion();
            return;
        }
        ShowLoadingAnimation();
        SurveyRound.Answer(answers, Sent);
    }

    public void OnClose() => ButtonClick(BTN_OK);

    private void ShowQuestion()
    {
        var question = questions[answers.Count];
        _Step.Text = I2Utility.Format("KEY_SURVEY_STEP", answers.Count + 1, questions.Count);
        // Counts the question being shown as done: the second of four gives 0.5, the last 1.
        _Way.Amount = (answers.Count + 1f) / questions.Count;
        _Question.Text = question.Text;
        _Answers.Show(question.Answers.Index().ToList(), static (SurveyAnswer row, (int Index, string Item) answer) => row.Show(answer.Index, answer.Item));
    }

    private void Sent(bool hasArrived)
    {
        // The reply may come after the sheet has gone.
        if (!IsAlive)
            return;
        if (hasArrived)
        {
            OnClose();
            return;
        }

        // The last question stays, to be answered again.
        answers.RemoveAt(answers.Count - 1);
        HideLoadingAnim();
        Notices.NoInternet();
    }
}

/// <summary>
/// One answer to press. It keeps its index, shows it as a letter (0 is A, 2 is C), and finds the
/// sheet among its parents, so it must stand somewhere beneath one.
/// </summary>
public sealed class SurveyAnswer : Component
{
    public Label _Letter = null!;
    public Label _Text = null!;

    private int place;

    public void Show(int index, string text) => (place, _Letter.Text, _Text.Text) = (index, $"{(char)('A' + index)}", text);

    public void Choose() => Object.GetComponentInParents<SurveySheet>()!.Choose(place);
}
