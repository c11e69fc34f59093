using Game.Home;

namespace Game.Launch;

/// <summary>A veteran whom others know by his name, in the tournament of the week.</summary>
public sealed record StagedEsports : IWayIn
{
    public void Enter() => new HomeVisit(Open).Enter();

    private static void Open(UiHome home)
    {
        ProfileManager.Instance.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
        home.OnClickEsports(false);
    }
}
