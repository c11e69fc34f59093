using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Sits on the content of a list and tells when rows come, go or change places.</summary>
public sealed class ScrollElementsContainer : Component
{
    public Signal OnContainerChildrenChanged => GetComponent<Widget>()!.ChildrenChanged;
}
