using Game.App.Lifetime;

namespace Game.Services;

/// <summary>The gateway to the player's account. Without a backend it answers at once that nobody is signed in.</summary>
public sealed partial class GWHelper : Singleton<GWHelper>
{
    /// <summary>The attempt to sign in has ended, one way or the other.</summary>
    public bool _LoginResultReceived = true;

    public bool IsLoggedIn;

    /// <summary>The backend itself failed, not the way to it.</summary>
    public bool HasServerError;
}
