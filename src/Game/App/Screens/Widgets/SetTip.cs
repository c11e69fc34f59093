using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Gives its label a tip that fits the player's level, another one each time it is shown.</summary>
public sealed class SetTip : Component
{
    private static readonly PerWorld<string?> Last = new();

    protected override void Enabled()
    {
        if (StaticGameData.Instance is not { IsAlive: true } tables || tables.GetTipInfoCount() < 1)
        {
            Object.Name = "No Tips Found";
            return;
        }
        var tips = TipsOf(tables, ProfileManager.Instance.GetUserLevel());
        GetComponent<Label>()!.Term = Last.Value = World.Current.ShowRandom.Pick(tips.Length > 1 ? Array.FindAll(tips, static tip => tip != Last.Value) : tips);
    }

    /// <summary>Those of the highest level that the player has reached.</summary>
    private static string[] TipsOf(StaticGameData tables, int level)
    {
        for (var index = tables.GetTipInfoCount() - 1; index > 0; index--)
            if (tables.GetTipInfo(index).PlayerLevel <= level)
                return tables.GetTipInfo(index).TipIdList;
        return tables.GetTipInfo(0).TipIdList;
    }
}
