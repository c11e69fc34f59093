/*
 * Judges a finished cup for the player's team and fills the text, the box and the rewards from
 * that. Pay needs at least one fixture, as it reads the last. The display is set on each call,
 * while the popup and the sound follow only when PayOnce accepts the mark that IsPaid also asks
 * for.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.Tournaments;

/// <summary>What a whole tournament has earned, won or lost. It is paid once, however often it is looked at.</summary>
public sealed class TournamentPrizePanel : Component
{
    private const float SoundAfterSeconds = 1;

    public Label _TextInfo = null!;
    public RewardView _Rewards = null!;
    public BoxStyle _Won = BoxStyle.None;
    public BoxStyle _Lost = BoxStyle.None;

    public static bool IsPaid(TournamentPrefs cup) => ProfileManager.Instance.IsPaid(MarkOf(cup));

    public void Pay(TournamentScheduler scheduler)
    {
        var (cup, product) = (scheduler.data, scheduler.tournamentType.Product);
        var isWon = cup.tournamentWinner == cup.userTeam;
        var prize = isWon ? new Earnings(product.TournamentWinXP, product.TournamentWinTickets) : new Earnings(product.TournamentLostXp, product.TournamentLostTickets);
        // A tied final still has a winner, so losing that way gets its own text. A league is left
        // out below, since its table decides.
        var hasTiedLast = cup.fixtures[^1] is { Winner: TournamentScheduler.MATCH_TIE } last && last.Has(cup.userTeam);
        _TextInfo.Term = isWon ? "KEY_CUP_WON"
            : cup.tournamentWinner == TournamentScheduler.MATCH_TIE ? "KEY_CUP_SERIES_DRAWN"
            : hasTiedLast && cup.tournamentFormat != TournamentFormat.League ? "KEY_CUP_LOST_TIED" : "KEY_CUP_LOST";
        _TextInfo.Parent!.Box = isWon ? _Won : _Lost;
        _Rewards.Show(prize);
        if (!ProfileManager.Instance.PayOnce(MarkOf(cup), prize.Book))
            return;
        SyncPoint.pInstance.ShowSyncPopup(static _ => { }, aForceRetry: true);
        var sound = isWon ? SoundManager.UISOUND.WIN : SoundManager.UISOUND.LOSE;
        Tween.Call(Object, SoundAfterSeconds, sound, static name => SoundManager.Instance?.PlayUISound(name, false, 1), Clocks.Screen);
    }

    /// <summary>
    /// entryId differs for each entry, so the same cup entered again pays again.
    /// </summary>
    private static string MarkOf(TournamentPrefs cup) => $"cup-{cup.entryId}-prize";
}
