using Game.Backend;

namespace Game.Data;

/// <summary>The signed-in player's profile: there is none while the game runs offline. All of it came with the sign-in.</summary>
public sealed class UserProfile
{
    public const int MostEnergy = 5;

    private const int SecondsPerEnergy = 1800;

    private readonly Subscriptions listening = new();

    public UserProfile(GWUser user)
    {
        pUser = user;
        _UserWallet = new(user.wallet, listening);
        _UserInventory = new(user, listening);
        _ProfilData = new(user, listening);
        _UserData = new(user, listening);
        AccountTimers.Begin(_Energy, _UserData, "KEY_ENERGY", SecondsPerEnergy, MostEnergy);
    }

    public GWUser pUser { get; }

    public TimedProperty _Energy { get; } = new();

    public Wallet _UserWallet { get; }

    public UserInventory _UserInventory { get; }

    public ProfileData _ProfilData { get; }

    public UserData _UserData { get; }

    /// <summary>Sends all that is waiting.</summary>
    public void SaveAll()
    {
        _ProfilData.SaveAttribs(null);
        pUser.Writes.SendAll();
    }

    public void FetchAll() => RefetchAll(null, null);

    public void RefetchAll(string? aTagForWallet, string? aTagForInventory)
    {
        _UserWallet.Sync(aTagForWallet);
        _UserInventory.Sync(aTagForInventory);
        _ProfilData.syncProfile();
    }

    /// <summary>The player goes; the next may come.</summary>
    public void UnRegisterUserProfileEvents()
    {
        listening.End();
        GlobalTimer.Instance.UnRegisterProperty(_Energy);
    }
}
