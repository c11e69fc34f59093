using Framework.Ui;

namespace Game.Hud;

/// <summary>One of the player's fields in the list of them. A locked one can be pressed too, and then says when it opens.</summary>
public sealed class UiCustomFieldRow : Component
{
    public Label _text = null!;
    public SceneObject _Lock = null!;

    private int index;
    private FieldingSelectionPopUp? _dialog;

    public void SetInfo(int id, string title, bool isUnLock, bool isChosen, FieldingSelectionPopUp dialog)
    {
        (index, _dialog) = (id, dialog);
        _text.Text = title;
        _Lock.IsActive = !isUnLock;
        GetComponent<Toggle>()!.SetWithoutTelling(isChosen);
    }

    public void BtnClick() => _dialog?.OnClickFieldingBtn(index);
}
