namespace Game.App.Developer.Trials;

/// <summary>A screen of the <see cref="ScreenController"/>. It registers as it is created, hidden.</summary>
internal abstract class UIScreen(ScreenName name, ScreenType type) : Component
{
    public ScreenName myName => name;

    public ScreenType myType => type;

    /// <summary>The full screen to which it belongs.</summary>
    public ScreenName myBranch { get; private set; }

    public virtual void OnEnter(ScreenName branch, bool isLoad, Dictionary<string, object>? inData)
    {
        Transform.SiblingIndex = Transform.Parent!.Children.Count - 1;
        myBranch = branch;
        if (isLoad)
            Object.IsActive = true;
    }

    public virtual void OnExit(bool isUnload)
    {
        if (isUnload)
            Object.IsActive = false;
    }

    protected static void GoTo(ScreenName target) => ScreenController.SharedInstance().SwitchToScreen(target);

    protected override void Created()
    {
        Object.IsActive = false;
        ScreenController.SharedInstance().RegisterScreen(this);
    }
}
