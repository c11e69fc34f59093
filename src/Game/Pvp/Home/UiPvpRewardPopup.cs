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
    public SceneObject _TextRewardTips = null!;

    /// <summary>Goes on at once when there is nothing to tell.</summary>
    public static void TellThen(Action goOn)
    {
        if (RoundNews.Waiting is not { } news)
        {
            goOn();
            return;
        }
        UiPvpRewardPopup popup = null!;
        popup = UiDialog.Open<UiPvpRewardPopup>("PfSetRewardPopupPvp", _ =>
        {
            RoundNews.Forget();
            popup.HideImmediately();
            goOn();
        }, aCanDissmissFromOutSide: true);
        popup.Show(news);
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
        _TextRewardTips.IsActive = news.HasPrize;
    }
}
