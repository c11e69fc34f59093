using Framework.Ui;
using Game.App.Screens;

namespace Game.Pvp;

/// <summary>Tells how a round or the season has ended for him. What he has won lies in his inbox.</summary>
public sealed class UiPvpRewardPopup : UiDialog
{
    public Picture _ImageTierLogo = null!;
    public Label _TextHeaderDes = null!;
    public Label _TextTierTitle = null!;
    public Label _TextDeatil = null!;
    public Label _Result = null!;
    public Label _Streak = null!;
    public SceneObject _TextRewardTips = null!;

    /// <summary>Goes on at once when there is nothing to tell.</summary>
    public static void TellThen(Action goOn)
    {
        if (RoundNews.Waiting is { } news)
            Open(news, goOn);
        else
            goOn();
    }

    /// <summary>The season has ended before his eyes. If he closes this before the server has told his rank, he hears it at home.</summary>
    public static void TellSeasonEndThen(Action goOn)
    {
        var popup = Open(RoundNews.OfSeasonEnd(), goOn);
        PvpSeasonFrameworkManager.Instance.RequestForUserStatus(popup, status =>
        {
            if (status is not { } told)
                return;
            RoundNews.KeepSeasonEnd(told);
            if (RoundNews.Waiting is { } news)
                popup.Show(news);
        });
    }

    private static UiPvpRewardPopup Open(RoundNews news, Action goOn)
    {
        UiPvpRewardPopup popup = null!;
        popup = UiDialog.Open<UiPvpRewardPopup>("PfSetRewardPopupPvp", _ =>
        {
            RoundNews.Forget();
            popup.HideImmediately();
            goOn();
        }, aCanDissmissFromOutSide: true);
        popup.Show(news);
        return popup;
    }

    private static string KindOf(RoundNews news) =>
        news.IsSeasonOver ? "SEASON_END"
        : news.IsPromotion ? "PROMOTION"
        : news.IsDemotion ? "DEMOTION"
        : news.NewLeague == PvpSeasonFrameworkManager.Instance.mPlayingSeason?.mMaxTier ? "NON_TOP"
        : "NON";

    private void Show(RoundNews news)
    {
        var kind = KindOf(news);
        SetTitleText(I2Utility.GetTermValue($"KEY_PVP_{kind}_TITLE"));
        _TextHeaderDes.Term = $"KEY_PVP_{kind}_MSG";
        _TextDeatil.Term = $"KEY_PVP_{kind}_BODY";
        _TextTierTitle.Text = news.LeagueName;
        _ImageTierLogo.Source = LeagueBadge.Of(news.NewLeague);
        _Result.Text = news.Rank > 0 ? I2Utility.Format("KEY_PVP_ROUND_RESULT", news.Rank, news.Points) : I2Utility.Format("KEY_PVP_POINTS", news.Points);
        _Streak.Text = news.Streak > 0 ? I2Utility.Format("KEY_PVP_ROUND_STREAK", news.Streak) : "";
        _Streak.Object.IsActive = news.Streak > 0;
        _TextRewardTips.IsActive = news.HasPrize;
    }
}
