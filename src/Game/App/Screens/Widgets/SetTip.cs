using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Gives its label a tip that fits the player's level and his side of the game, another one each time it is shown.</summary>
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

    /// <summary>Those of the highest level that the player has reached, for what he does in the innings to come.</summary>
    private static string[] TipsOf(StaticGameData tables, int level)
    {
        var index = tables.GetTipInfoCount() - 1;
        while (index > 0 && tables.GetTipInfo(index).PlayerLevel > level)
            index--;
        var tips = tables.GetTipInfo(index);
        return tables.pIsNewBattingEnabled ? tips.TipIdList : tips.BowlingTipIdList;
    }
}
