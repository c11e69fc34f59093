using Game.Hud;
using Game.Match;
using Game.Modes;

namespace Game.VersusUi;

/// <summary>The HUD of a race: beside what every match has, the rival, who is ahead, boosters, the power play to call, and a ball that doesn't wait.</summary>
public abstract class VersusHud(HudMode mode) : MatchHud(mode)
{
    public RivalPanel _Rival = null!;
    public LeadLine _Lead = null!;

    internal GamePlayVersusMode Match => (GamePlayVersusMode)GamePlay;

    internal VersusMatchData Race => Match.Race;

    private Action ShowLead => field ??= () => _Lead.Show(Race);

    public override void ScoreUpdateReceiver(ScoreCard scoreCard)
    {
        base.ScoreUpdateReceiver(scoreCard);
        ShowLead();
    }

    protected override void SetInfo()
    {
        base.SetInfo();
        ShowLead();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Race.Rival.Changed.Add(ShowLead);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Race.Rival.Changed.Remove(ShowLead);
    }
}

/// <summary>Against a recorded player, in the season.</summary>
public sealed class UIPvpModeHud() : VersusHud(HudMode.Pvp);

/// <summary>Against a friend, or for the e-sports boards.</summary>
public sealed class UILobbyModeHud() : VersusHud(HudMode.Lobby);
