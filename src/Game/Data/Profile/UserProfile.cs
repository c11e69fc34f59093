using Framework;

namespace Game.Data;

/// <summary>The signed-in player's profile: there is none while the game runs offline.</summary>
public sealed partial class UserProfile : Component
{
    /// <summary>Every part of it has arrived.</summary>
    public bool Initialized;

    public ProfileData ProfilData { get; } = new();
}
