using Framework;
using Framework.Input;
using Game.App.Screens;

namespace Game.Tests.Account;

/// <summary>Somebody who plays, with the hands and eyes of a <see cref="Visitor"/>.</summary>
internal abstract class AnyPlayer
{
    public UiScreen? Top => Visitor.Top;

    public T? Find<T>()
        where T : Component => Visitor.Find<T>();

    public List<T> All<T>()
        where T : Component => Visitor.All<T>();

    /// <summary>A screen has to be on top of all others.</summary>
    public virtual T Await<T>()
        where T : Component => Visitor.AwaitOnTop<T>();

    /// <summary>Presses Enter, and waits for the screen to which that leads.</summary>
    public T EnterTo<T>()
        where T : Component
    {
        Press(Key.Enter);
        return Await<T>();
    }

    public void Until(Func<bool> isSo, Key? pressing = null) => Visitor.Until(isSo, seconds: 90, pressing);

    public void EnterUntil(Func<bool> isSo) => Until(isSo, Key.Enter);

    public void Press(Key key) => Visitor.Press(key);

    public bool Reads(string words) => Visitor.Reads(words);
}
