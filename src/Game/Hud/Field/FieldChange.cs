/*
 * Lets the player change his field step by step or in a popup, and shows the name of the one that
 * stands. Both ways end in ManualFields, which sets the field and raises NameChanged, and that
 * brings a new name back to ShowName.
 */
using System.Numerics;
using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Modes;

namespace Game.Hud;

/// <summary>Under the map, until the player has picked a delivery: the name of his field, the way to the next one and to all of them.</summary>
public sealed class FieldChange : HudPart
{
    private const float NamePops = 0.4f;
    private const float NameShrinks = 0.25f;

    public Label _FieldPresetName = null!;
    public Button _FieldPrevBtn = null!;
    public Button _FieldNextBtn = null!;
    public Button _FieldChangeBtn = null!;

    /// <summary>
    /// Made on first use and kept, so ShowName is added just once. The cast throws if GamePlay is
    /// another mode.
    /// </summary>
    public ManualFields Fields => field ??= ListenTo(new ManualFields((GamePlayFullMatch)GamePlay));

    public void OnClickNextBtn(int step) => Fields.OnClickNextBtn(step);

    public void ShowEditFieldScreen()
    {
        if (Hud.TeachesBowling && Hud.mCurrentBowlingFTUEType != FTUEType.eTapToChangeField)
            return;
        if (UiScreenManager.pInstance?.ShowPopup("PfFieldingCreationScreen", null) is not FieldingSelectionPopUp screen)
            return;
        screen.SetInfo(ProfileManager.Instance.GetCurrentManualFieldingIndex(), Engine.powerPlayOn);
        if (Engine.isBatsmanLefty)
            screen._Map.Mirror();
        // Choose stays with the present field if the number isn't among those allowed now.
        screen.Chosen.Add(Fields.Choose);
        if (Hud._BowlingLesson?.StopChangeFieldFTUE() == true)
            screen.Teach();
    }

    internal void Lock(bool locked) => _FieldPrevBtn.IsInteractable = _FieldNextBtn.IsInteractable = _FieldChangeBtn.IsInteractable = !locked;

    internal void ReadKeys()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.Q))
            _FieldPrevBtn.Submit();
        if (input.WentDown(Key.E))
            _FieldNextBtn.Submit();
        if (input.WentDown(Key.F))
            _FieldChangeBtn.Submit();
    }

    private ManualFields ListenTo(ManualFields fields)
    {
        fields.NameChanged.Add(ShowName);
        return fields;
    }

    private void ShowName(string name)
    {
        _FieldPresetName.Text = name;
        // The sine takes the scale from 1 down to 0.75 at half time and back to 1; linear easing
        // keeps the dip even.
        Tween.Start(_FieldPresetName.Object, NamePops, _FieldPresetName, static (label, t) => label.Scale = new Vector2(1 - NameShrinks * MathF.Sin(t * MathF.PI)), Clocks.Screen)
            .Ease(Ease.Linear).Replacing("pop");
    }
}
