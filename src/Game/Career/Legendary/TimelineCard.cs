using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.Career;

/// <summary>What the cards of the timeline share: one main button, which also answers while it is locked, so that the keys can pass it.</summary>
public abstract class TimelineCard : Component
{
    public Button _Button = null!;
    public Label _ButtonText = null!;

    /// <summary>Darkens a card that the story has not come to.</summary>
    public SceneObject _Lock = null!;

    protected static ProfileManager Player => ProfileManager.Instance;

    protected LegendaryDetails Details { get; private set; } = null!;

    protected UiLegendaryTimeline Timeline { get; private set; } = null!;

    public void Setup(LegendaryDetails details, UiLegendaryTimeline timeline)
    {
        (Details, Timeline) = (details, timeline);
        Fill();
    }

    /// <summary>Shows what depends on the player's progress.</summary>
    public abstract void Refresh();

    /// <summary>Shows what never changes.</summary>
    protected abstract void Fill();

    protected void ShowButton(string look, string text)
    {
        _Button.Look = World.Current.Ui.Theme.Control(look);
        (_ButtonText.Style, _ButtonText.Text) = (_Button.Look.Text!, text);
    }

    /// <summary>Says why the card is locked.</summary>
    protected static void Refuse(LocalizationKey title, LocalizationKey reason)
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.BUTTON_LOCK);
        Dialogs.Tell(title, reason);
    }

    protected static void RefuseLocked() => Refuse("KEY_MATCHLOCKED_POPUP_TITLE", "KEY_MATCHLOCKED_POPUP_INFO");
}
