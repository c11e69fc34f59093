using Game.App.Screens;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Modes;

/// <summary>Beginning a legendary match again, for one unit of energy.</summary>
public static class LegendaryRestart
{
    private const int mEnergyNeed = SavedLegendMatch.Energy;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Asks whether to give up an attempt that isn't over. It counts as lost, and costs the reputation of that.</summary>
    /// <param name="match">It stands still, in a pause or at the offer of a revive.</param>
    /// <param name="accepted">Closes what the question was asked from.</param>
    public static void Offer(GamePlayLegendaryMode match, Action accepted)
    {
        RestartPopup question = null!;
        question = UiDialog.Open<RestartPopup>("PfRestartPopup", Answered, aCanDissmissFromOutSide: true);
        (question._Energy.IsActive, question._TextEnergy.Text) = (!Player.HasUnlimitedEnergy, $"{mEnergyNeed}");
        question._TextRP.Text = $"-{Player.CountLoseRp(Player.GetCurrentMatchId() - 1, match.RemainingRuns)}";

        void Answered(int button)
        {
            if (button == UiDialog.BTN_NO)
            {
                question.Hide();
            }
            else if (button == UiDialog.BTN_YES && EnergyOffer.Require(EnergyOffer.ToRetry))
            {
                question.HideImmediately();
                accepted();
                GiveUp(match);
            }
        }
    }

    /// <summary>Another attempt after one that was lost.</summary>
    public static void Retry(GamePlayLegendaryMode match)
    {
        if (EnergyOffer.Require(EnergyOffer.ToRetry))
            Begin(match);
    }

    // The new attempt is saved in the tick in which it is paid for. What the server doesn't confirm is sent again later.
    private static void GiveUp(GamePlayLegendaryMode match)
    {
        LegendaryBooking.Book(match, isWon: false);
        LegendaryBooking.Report(match, GamePlayBase.LOSE_REASON_RESTART, isWon: false);
        Begin(match);
        SyncPoint.pInstance.ShowSyncPopup(
            static isBooked =>
            {
                if (isBooked)
                    SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FORFEIT_MATCH);
            },
            aForceRetry: true);
    }

    private static void Begin(GamePlayLegendaryMode match)
    {
        Player.ConsumeEnergy(mEnergyNeed);
        SoundManager.Instance?.StopAllAudio();
        match.Restart();
        SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, loop: true);
    }
}
