using Framework.Ui;

namespace Game.Presentation.CutScenes;

/// <summary>A cricketer as a collector's card, beside him as he walks in or out.</summary>
public sealed class CricketerEntryCard : Component
{
    private const string FullStamina = "10";

    public Label _Name = null!;
    public Label _Rarity = null!;
    public Label _Batting = null!;
    public Label _Bowling = null!;
    public Label _Stamina = null!;
    public Picture _Portrait = null!;

    /// <summary>Room for what hangs under the card.</summary>
    public SceneObject _Below = null!;

    /// <param name="cricketer">Whose card it is.</param>
    /// <param name="card">None for one who can't be collected.</param>
    /// <param name="isFresh">He begins an over, and has all his stamina for it.</param>
    public void SetInfo(Cricketer cricketer, CricketerCard? card, bool isFresh)
    {
        _Name.Text = cricketer._Name;
        _Rarity.Text = $"{cricketer._Rarity}";
        _Batting.Text = $"{cricketer._BaseBattingPower}";
        _Bowling.Text = $"{cricketer._BaseBowlingPower}";
        _Portrait.Source = card?.Portrait ?? $"icons/trades/{cricketer._PlayingMode}";
        _Stamina.Text = isFresh ? FullStamina : $"{card?.pCurrentStamina ?? cricketer._MaxStamina}";
    }
}
