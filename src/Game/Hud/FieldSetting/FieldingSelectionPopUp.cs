/*
 * Edits one stored field at a time through a FieldPlan, which works on a copy of its places.
 * Select makes a new plan from the stored setting, so selecting the same number again throws
 * unsaved moves away. Drags on the map and the reset change the plan, while tabs and rows may
 * replace it; each of these paths ends in Refresh, which redraws the dialog from the plan. Save
 * alone writes the plan back and stores the profile. Close raises Chosen with the selected number,
 * whether or not anything was saved.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Fielding;
using Game.Services;

namespace Game.Hud;

/// <summary>The player's ten fields: he picks one, moves its men about on the map, and saves it under a name. Nothing changes unless he saves.</summary>
public sealed class FieldingSelectionPopUp : UiDialog
{
    /// <summary>Is told the number of the field that was selected when the player left.</summary>
    public readonly Signal<int> Chosen = new();

    public Choices _Tabs = null!;
    public Rows _container = null!;
    public FieldMap _Map = null!;
    public Label _OutsideCount = null!;
    public Label _SquareLegCount = null!;
    public Button _SaveBtn = null!;
    public Button _Save_CloseBtn = null!;
    public Button _CloseBtn = null!;
    public Button _ResetBtn = null!;

    private FieldPlan plan = null!;
    private FieldLesson? lesson;
    private bool hasSaved;

    /// <summary>The number of the selected field; those for the power play follow the regular ones.</summary>
    public int mCurrentFieldingBtnIndex { get; private set; }

    private static StaticGameData Tables => StaticGameData.Instance;

    private static int Regular => Tables._FieldPresetCount;

    private int[] UsualPlaces => Tables._FieldingPresetDataHolder.GetPlayerDefaultPosIndex(mCurrentFieldingBtnIndex);

    private static ManualFieldingDataForSingleBtn[] Settings => ProfileManager.Instance.GetManualFieldingData()._ManualFieldingDataForBtn;

    /// <param name="setting">The field that it opens with.</param>
    /// <param name="isPowerPlay">Only the fields for the power play can be chosen.</param>
    public void SetInfo(int setting, bool isPowerPlay)
    {
        _Tabs.Toggles[0].IsInteractable = !isPowerPlay;
        // Were there five regular fields, setting 2 would become 5 in a power play, the first
        // field allowed there, while 7 would stay 7.
        Select(isPowerPlay ? Math.Max(setting, Regular) : setting);
    }

    internal void Teach() => (lesson = new FieldLesson(this)).Begin();

    public void OnClickTab(int powerPlay) => OnClickFieldingBtn(powerPlay * Regular);

    /// <summary>
    /// Unsaved moves keep the player from switching: the naming popup opens instead, and its
    /// outcome concerns the current field, so he has to click the other one again. Clicking the
    /// current field with unsaved moves only redraws.
    /// </summary>
    public void OnClickFieldingBtn(int setting)
    {
        if (!IsUnlocked(setting))
            ShowLockPopup(Tables.IsFieldPresetUnLockAt(IndexInTab(setting), setting >= Regular));
        else if (!plan.IsChanged)
            Select(setting);
        else if (setting != mCurrentFieldingBtnIndex)
            OnClickSaveBtn(closeAfterwards: false);
        Refresh();
    }

    public void OnClickSaveBtn(bool closeAfterwards)
    {
        // Answered captures this variable and is handed to Open before Open returns, so it has to
        // be declared first.
        FieldSettingConfirmPopup? naming = null;
        naming = UiDialog.Open<FieldSettingConfirmPopup>("PfFieldSettingConfirmPopup", Answered, aCanDissmissFromOutSide: true);
        naming.Name = Settings[mCurrentFieldingBtnIndex].ShownName;

        void Answered(int button)
        {
            naming!.HideImmediately();
            if (button != FieldSettingConfirmPopup.Save)
            {
                // Any button but Save offers to drop the moves. closeAfterwards plays no part
                // here, so this dialog stays open.
                Dialogs.Confirm("KEY_FIELD_UNDO_TITLE", "KEY_FIELD_UNDO_BODY", () => Select(mCurrentFieldingBtnIndex));
                return;
            }
            Save(naming.Name);
            Select(mCurrentFieldingBtnIndex);
            if (closeAfterwards)
                Close();
        }
    }

    /// <summary>To where the fielders stand in a new game.</summary>
    public void OnClickResetBtn()
    {
        // Touches the plan alone, so it still has to be saved. If the stored places are the usual
        // ones, it just undoes the moves and nothing counts as changed.
        plan.Place(UsualPlaces);
        Refresh();
    }

    public void BtnClose()
    {
        if (plan.IsChanged)
            Dialogs.Confirm("KEY_FIELD_UNDO_TITLE", "KEY_FIELD_LEAVE_BODY", Close);
        else
            Close();
    }

    private void Close()
    {
        // One save during the visit is enough to leave this report out, whichever field is
        // selected at the end.
        if (!hasSaved)
            AnalyticsEvent.Edit_Fielding("Default_Fielding", "", "");
        if (lesson != null)
            FieldLesson.End();
        HideImmediately();
        Chosen.Raise(mCurrentFieldingBtnIndex);
    }

    protected override void Created()
    {
        base.Created();
        _Map.Carried.Add(Move);
        OnButtonPress.Add(button =>
        {
            if (button != BTN_BACK)
                return;
            if (lesson is { IsTalking: true })
                Notices.RefuseBackKey();
            else
                BtnClose();
        });
    }

    protected override void Started()
    {
        base.Started();
        // Gives plan a value even when SetInfo hasn't been called; the other methods use it
        // without a null check.
        Select(mCurrentFieldingBtnIndex);
    }

    /// <summary>
    /// The unlock tables count from zero within each tab: with five regular fields, setting 7 has
    /// index 2 there.
    /// </summary>
    private static int IndexInTab(int setting) => setting < Regular ? setting : setting - Regular;

    private static bool IsUnlocked(int setting) => Tables.IsFieldPresetUnLock(IndexInTab(setting), setting >= Regular);

    private static void ShowLockPopup(int level) => Dialogs.Tell("KEY_TITLE_MINIMUM_LVL_RQR", new("KEY_BODY_MINIMUM_LVL_RQR", level));

    private void Select(int setting)
    {
        mCurrentFieldingBtnIndex = setting;
        plan = new FieldPlan(Tables._FieldingPresetDataHolder, Settings[setting], isPowerPlay: setting >= Regular);
        Refresh();
    }

    private void Move(int from, int to)
    {
        var broken = plan.Move(from, to) switch
        {
            FieldPlan.Verdict.TooManyOutside => plan.IsPowerPlay ? "KEY_FIELD_RULE_BODY_POWER_PLAY" : "KEY_FIELD_RULE_BODY",
            FieldPlan.Verdict.TooManyBehindSquareLeg => "KEY_FIELD_RULE_BODY_FOR_SQUARE_LEG",
            _ => null,
        };
        if (broken != null)
            Dialogs.Tell("KEY_FIELD_RULE_TITLE", broken);
        // Needed after a refusal too: the plan has put the fielder back, and the map must show him
        // there.
        Refresh();
        // A drop without room also leaves broken null, so IsChanged has to be asked as well.
        if (broken == null && plan.IsChanged)
            lesson?.FielderIsMoved();
    }

    private void Save(string name)
    {
        // Keep goes first, because it writes name, restriction and places into the setting that
        // Select took from the profile's data.
        plan.Keep(name);
        ProfileManager.Instance.SaveManualFieldingData(ProfileManager.Instance.GetManualFieldingData());
        hasSaved = true;
        AnalyticsEvent.Edit_Fielding("Edit_Fielding", name, plan.IsPowerPlay ? "With_Powerplay" : "Without_Powerplay");
    }

    private void Refresh()
    {
        _Tabs.SetWithoutTelling(plan.IsPowerPlay ? 1 : 0);
        _container.Show(
            plan.IsPowerPlay ? Enumerable.Range(Regular, Settings.Length - Regular) : Enumerable.Range(0, Regular),
            (UiCustomFieldRow row, int setting) => row.SetInfo(setting, Settings[setting].ShownName, IsUnlocked(setting), setting == mCurrentFieldingBtnIndex, this));
        _Map.Show(plan.Places);
        _OutsideCount.Text = $"{plan.Outside} / {plan.MostOutside}";
        _SquareLegCount.Text = $"{plan.BehindSquareLeg} / {FieldPlan.MostBehindSquareLeg}";
        // The two closing buttons take turns: the one that saves first shows while there are
        // changes, the plain one otherwise.
        _SaveBtn.IsInteractable = _Save_CloseBtn.Object.IsActive = plan.IsChanged;
        _CloseBtn.Object.IsActive = !plan.IsChanged;
        _ResetBtn.IsInteractable = !plan.Places.SequenceEqual(UsualPlaces);
    }
}
