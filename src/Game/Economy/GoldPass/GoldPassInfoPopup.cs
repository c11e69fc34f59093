using Framework.Ui;
using Game.Services;

namespace Game.Economy;

/// <summary>The rules of the gold pass, with a way to their small print.</summary>
public class GoldPassInfoPopup : StoreDialog
{
    public Label txtTerms = null!;

    public void ReadData()
    {
        var rules = StaticGameData.Instance.pGlobalDataInstance;
        txtTerms.Text = I2Utility.Format("KEY_GOLD_PASS_TERMS", rules._TargetFanPoints, GoldPassCycle.PeriodEnd, rules._DefinedResetFanPoint);
    }

    protected override void OnResult(int button)
    {
        base.OnResult(button);
        if (button == BTN_OK)
            TermsAndConditionPopup.Open().SetFanPointsTermsAndConditions();
    }
}

/// <summary>What fan points are; its template has the words.</summary>
public sealed class GoldPassFanPointPopup : GoldPassInfoPopup;
