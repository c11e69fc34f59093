/*
 * Edits batting presets in a PresetDraft and repaints the controls from it. The state is the
 * draft's current preset, the chosen stroke and region, and whether a copy is pending; handlers
 * change that state and then call Redraw, which brings the controls into line. Created makes the
 * draft and the tour, which Started needs for its rows and first drawing. SaveData is the way out
 * that stores the draft, while CheckForDataSave decides what the back key does.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;
using Game.Engine;
using Game.Hud;

namespace Game.Home;

/// <summary>The editor of the batting presets: a preset, a kind of stroke and a region, and for them a shot off each foot. It answers the back key itself.</summary>
public sealed class BattingPresetSelectionPopup : UiDialog
{
    private const float SecondsUntilModel = 0.3f;

    public CanvasGroup _Controls = null!;
    public Rows presetParent = null!;
    public ChoiceButton[] lstShotSelectionBtns = [];
    public ShotWheel _Wheel = null!;
    public ShotCarousel _FrontFoot = null!;
    public ShotCarousel _BackFoot = null!;
    public ShotPreview _Preview = null!;
    public Button btnCopyPreset = null!;
    public Button btnResetPreset = null!;
    public Button btnSaveNExit = null!;
    public CanvasGroup _Aim = null!;
    public CanvasGroup _Feet = null!;
    public Label _ListHint = null!;

    private PresetDraft draft = null!;
    private PresetTour tour = null!;
    private ShotType currSelectedAction;
    private int currSelectedDir;
    /// <summary>
    /// False until the delay in LoadModelCharacterData has passed; until then Redraw leaves the
    /// figure alone.
    /// </summary>
    private bool hasSlidIn;

    public IReadOnlyList<ChoiceButton> PresetRows { get; private set; } = [];

    public bool pIsWaitingToCopyData { get; private set; }

    public void OnPresetSelected(int index)
    {
        // A locked preset is never selected or copied to from here: the press leads to the offer,
        // and the selection stays as it was.
        if (draft.IsLocked(index))
        {
            OfferSubscription("KEY_PRESET_SELECTION_PREMIUM_PRESET_MSG");
            return;
        }
        if (index == draft.Preset)
            return;
        // The copy has to come before the current preset changes, because CopyTo reads from the
        // current one. With preset 0 selected and 2 pressed, the shots of 0 go into 2, and then 2
        // is selected. Stroke and region start afresh and the pending copy ends.
        if (pIsWaitingToCopyData)
            draft.CopyTo(index);
        (draft.Preset, currSelectedAction, currSelectedDir, pIsWaitingToCopyData) = (index, ShotType.PUSH, 0, false);
        Redraw();
    }

    public void OnShotSelected(int shot)
    {
        currSelectedAction = (ShotType)shot;
        Redraw();
    }

    public void OnDirectionSelected(int dir)
    {
        currSelectedDir = dir;
        Redraw();
    }

    /// <param name="foot">0 the front foot, 1 the back.</param>
    public void Preview(int foot) => _Preview.PlayShotPreview((foot == 0 ? _FrontFoot : _BackFoot).ShotIndex);

    /// <summary>The next preset that is pressed gets this one's shots; pressing this again calls it off.</summary>
    public void CopyPreset()
    {
        pIsWaitingToCopyData = !pIsWaitingToCopyData;
        Redraw();
    }

    public void ResetPreset() => Ask("KEY_PRESET_RESET_TITLE", "KEY_PRESET_RESET_MSG", Reset);

    public void SaveData()
    {
        // TrySave stops at the first newly given shot that is locked and stores nothing. The
        // editor then moves to that preset, stroke and region, so that the player sees which shot
        // the offer is about. After a successful save it closes, unless the tour is running.
        if (!draft.TrySave(out var refused))
        {
            (draft.Preset, currSelectedAction, currSelectedDir) = (refused.Preset, refused.Slot.Action, refused.Slot.Region);
            Redraw();
            OfferSubscription(new("KEY_PRESET_SHOT_FOR_MEMBERS", refused.Shot.ShotName, PresetStrip.NameOf(refused.Preset), ShotWheel.NameOf(refused.Slot.Region)));
        }
        else if (!tour.IsRunning)
            Hide();
    }

    public void CheckForDataSave()
    {
        // The order matters: the tour can't be left by the back key, a pending copy is called off
        // before anything closes, and only then do unsaved changes count.
        if (tour.IsRunning)
            Notices.RefuseBackKey();
        else if (pIsWaitingToCopyData)
            CopyPreset();
        else if (draft.IsObjectModified)
            Ask("KEY_PRESET_SAVE_TITLE", "KEY_PRESET_SAVE_MSG", Hide);
        else
            Hide();
    }

    protected override void Created()
    {
        base.Created();
        (draft, tour) = (new(), new(this));
        OnButtonPress.Add(_ => CheckForDataSave());
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(IapProductPurchaseCallBackReceiver);
    }

    protected override void Started()
    {
        base.Started();
        // The back key must reach CheckForDataSave and not close the editor by itself.
        _HideOnBack = false;
        PresetRows = presetParent.Show<ChoiceButton>(BattingPresets.kTotalBattingPresets);
        foreach (var (preset, row) in PresetRows.Index())
        {
            row._ChoiceText.Text = PresetStrip.NameOf(preset);
            // The loop variable is new in each round, so every row keeps its own preset number.
            row.Button.Clicked!.Add(() => OnPresetSelected(preset));
        }
        _Wheel.Pressed.Add(OnDirectionSelected);
        StartTask(LoadModelCharacterData());
        // The tour begins on the first preset; the Redraw below comes after this so that it
        // already shows that one.
        if (ProfileManager.Instance.IsNewBattingFtueCompleted() == 0)
        {
            draft.Preset = 0;
            StartTask(tour.Run());
        }
        Redraw();
    }

    private static void OfferSubscription(LocalizationKey why)
    {
        // Without a subscription product nothing is offered, and the press has no visible effect.
        if (ProfileManager.Instance.GetPremiumSubscriptionProduct() is { } premium)
            InGameStoreManager.pInstance.ShowSubscribePopup(premium, why);
    }

    // Loading adds the premium presets to what is stored, if they are his now; his edits stay unsaved.
    private void IapProductPurchaseCallBackReceiver(StoreProductData aProduct)
    {
        BattingPresets.Load();
        Redraw();
    }

    private void Reset()
    {
        draft.Reset();
        Redraw();
    }

    private void Redraw()
    {
        ChoiceButton.Light(PresetRows, draft.Preset);
        foreach (var (preset, row) in PresetRows.Index())
        {
            row._ChoiceLock!.IsActive = draft.IsLocked(preset);
            // While a copy is pending, only unlocked presets other than the source can be pressed.
            // Otherwise all can, the locked ones too, since pressing those brings up the offer.
            row.Button.IsInteractable = !pIsWaitingToCopyData || (preset != draft.Preset && !draft.IsLocked(preset));
        }
        // The source mustn't change while its copy is pending. The copy button stays usable, as it
        // now cancels.
        _Aim.IsInteractable = _Feet.IsInteractable = btnResetPreset.IsInteractable = !pIsWaitingToCopyData;
        btnCopyPreset.Label!.Term = pIsWaitingToCopyData ? "KEY_CANCEL" : "KEY_PRESET_COPY";
        _ListHint.Term = pIsWaitingToCopyData ? "KEY_PRESET_COPY_HINT" : draft.Preset == BattingPresets.StarsPreset ? "KEY_PRESET_STAR_HINT" : "KEY_PRESET_HINT";
        ChoiceButton.Light(lstShotSelectionBtns, (int)currSelectedAction);
        _Wheel.Light(currSelectedDir);
        // Showing a slot can write to the draft: if the stored shot isn't among those the slot
        // offers, PresetDraft.Choices puts the first choice in its place.
        _FrontFoot.Show(draft, new(FootType.FRONT, currSelectedAction, currSelectedDir));
        _BackFoot.Show(draft, new(FootType.BACK, currSelectedAction, currSelectedDir));
        // Cheap to repeat: the preview returns at once unless the change is between the star's
        // preset and the others.
        if (hasSlidIn)
            _Preview.DisplayAndAnimateModel(draft.Preset);
    }

    // The first picture of a figure takes long, and the editor shouldn't wait for it.
    private IEnumerator<Wait> LoadModelCharacterData()
    {
        yield return Wait.Seconds(SecondsUntilModel, Clocks.Screen);
        hasSlidIn = true;
        _Preview.DisplayAndAnimateModel(draft.Preset);
    }

    private void Ask(LocalizationKey titleKey, LocalizationKey bodyKey, Action agreed)
    {
        // A question asked while the editor slides out would outlive it.
        if (!IsClosing)
            Dialogs.Confirm(titleKey, bodyKey, agreed);
    }
}
