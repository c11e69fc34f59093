using Framework.Ui;

namespace Game.Economy;

/// <summary>The tab of a group or of a page.</summary>
public sealed class UIStoreTabButton : Component
{
    public SceneObject _SaleMark = null!;

    public void SetText(string key, bool isSaleRunning)
    {
        Object.GetComponentInChildren<Label>()!.Text = I2Utility.GetTermValue(key);
        _SaleMark.IsActive = isSaleRunning;
    }
}
