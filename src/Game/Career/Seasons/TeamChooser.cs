using Framework.Ui;
using Game.Match;
using Game.Presentation.Sound;

namespace Game.Career;

/// <summary>The teams of a season as tiles, one of them chosen. Some are for members; to anybody else these offer the membership.</summary>
public sealed class TeamChooser : Component
{
    public Rows freeTeamParent = null!;
    public Rows premiumTeamParent = null!;
    public SceneObject premiumTeamSection = null!;

    private TeamDataContainer[] teams = [];
    private IReadOnlyCollection<int> premium = [];
    private ESubscriptionRewards membership;
    private Action changed = static () => { };

    /// <summary>None when the season has no team for him.</summary>
    public TeamDataContainer? Chosen { get; private set; }

    private bool IsMember => ProfileManager.Instance.IsUserSubscribedForFeature(membership);

    /// <param name="kept">The team that a member begins with. Everybody else begins with the first that is free.</param>
    /// <param name="whenChosen">Is also called now.</param>
    public void Show(GameMode mode, IEnumerable<int> ids, IReadOnlyCollection<int> premiumIds, ESubscriptionRewards forMembers, int kept, Action whenChosen)
    {
        teams = [.. ids.Select(id => StaticGameData.Instance.GetTeamInfo(id, mode)).OfType<TeamDataContainer>()];
        (premium, membership, changed) = (premiumIds, forMembers, whenChosen);
        Choose(IsMember ? Array.Find(teams, team => team._TeamId == kept) ?? teams.FirstOrDefault() : Array.Find(teams, team => !IsPremium(team)));
    }

    public bool IsPremium(TeamDataContainer team) => premium.Contains(team._TeamId);

    private void Choose(TeamDataContainer? team)
    {
        Chosen = team;
        freeTeamParent.Show<SeasonModeTeam, TeamDataContainer>(teams.Where(each => !IsPremium(each)), ShowTile);
        premiumTeamSection.IsActive = true;
        premiumTeamSection.IsActive = premiumTeamParent.Show<SeasonModeTeam, TeamDataContainer>(teams.Where(IsPremium), ShowTile).Count > 0;
        changed();
    }

    private void ShowTile(SeasonModeTeam tile, TeamDataContainer team) =>
        tile.SetTeamData(team, team == Chosen, IsPremium(team) && !IsMember, () => Press(team));

    // He asks for it himself, so the offer opens however often it has been seen: otherwise the tile would do nothing.
    private void Press(TeamDataContainer team)
    {
        if (IsPremium(team) && !IsMember)
        {
            StoreFront.OfferSubscription(membership, _ => Choose(IsMember ? team : Chosen));
            return;
        }
        if (IsPremium(team))
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.PREMIUM_ACTION, false, 1);
        Choose(team);
    }
}
