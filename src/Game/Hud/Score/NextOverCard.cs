using Framework.Ui;

namespace Game.Hud;

/// <summary>Names the bowler of the over that begins, where nobody has chosen him on a screen.</summary>
public sealed class NextOverCard : Component
{
    public Label _BowlerNameTxt = null!;
    public Label _BowlerHandTxt = null!;
    public Label _BowlerTypeTxt = null!;

    public void Show(Cricketer bowler)
    {
        _BowlerNameTxt.Text = bowler._Name;
        _BowlerHandTxt.Term = bowler._BowlingHand.ToString();
        _BowlerTypeTxt.Term = bowler._BowlingType.ToString();
        Object.IsActive = true;
    }

    public void Hide() => Object.IsActive = false;
}
