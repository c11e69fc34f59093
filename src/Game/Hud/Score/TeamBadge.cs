using Framework.Ui;
using Game.Match;

namespace Game.Hud;

/// <summary>The badge of a team in the match that is played.</summary>
public static class TeamBadge
{
    /// <summary>The teams of a season without an end come from the content server, and their badges with them.</summary>
    public static void Show(string flagId, Picture picture)
    {
        ResourceManager.Instance.SetSprite("atlas_teamlogo", "atlas_teamlogo", flagId, picture);
        if (GameManager.pGameMode == GameMode.SEASON && StaticGameData.Instance.GetSeasonModeData() is { IsTimeBase: false })
            ResourceManager.Instance.GetImageFromServer(flagId, picture);
    }
}
