/*
 * Shows two confirmation popups through the screen manager, fills them with data and reads back
 * their text and picture. xUnit builds the class anew for each test, so the HomePlayer field gives
 * each test its own world, and Dispose ends it.
 */
using Game.App.Screens;
using Game.App.Texts;
using Game.Career;
using Game.Data;
using Game.Match;

namespace Game.Tests.Tournaments;

/// <summary>The two popups that ask before something is given up.</summary>
public sealed class QuestionTests : IDisposable
{
    private readonly HomePlayer player = new();

    private static StaticGameData Tables => StaticGameData.Instance;

    public void Dispose() => player.Dispose();

    [Fact]
    public void An_unfinished_match_is_named_by_its_teams_each_time()
    {
        Tables.FetchLegendaryRelatedData();
        player.Until(Tables.FetchLegendaryRelatedDataSuccess);
        var popup = (ResumeMatchPopup)UiScreenManager.pInstance!.ShowPopup("PfResumeMatchPopup", null)!;

        // One popup is filled twice, so names left over from match 1 would fail the pattern for
        // match 9. The pattern also bars "[" throughout, so a bracketed placeholder left
        // unreplaced fails as well.
        foreach (var index in (int[])[1, 9])
        {
            popup.SetTemaName(index);

            var match = Tables.GetLegendaryMatchInfo(index)!;
            Assert.Matches($"^[^[]*{NameOf(match._PlayerTeamId)}[^[]*{NameOf(match._OpponentTeamId)}[^[]*$", popup._TextBody!.Text);
        }

        static string NameOf(int team) => Tables.GetTeamInfo(team, GameMode.LEGEND)!._DisplayName;
    }

    [Fact]
    public void A_change_of_team_shows_its_price_only_when_it_has_one()
    {
        var popup = (PfChangeTeamConfirmationPopup)UiScreenManager.pInstance!.ShowPopup("PfChangeTeamConfirmationPopup", null)!;

        popup.SetData(Tables.pGlobalDataInstance._StoreItemIdForPremiumCurrency, 12500);
        Assert.Equal((true, true, "icons/rewards/ePremium"), (player.Reads("12.5K"), popup._CurrencyImg.Object.IsActive, popup._CurrencyImg.Source));

        // With no price the button falls back to the plain yes term and the currency picture is
        // hidden.
        popup.SetData(0, 0);
        Assert.Equal((true, false), (player.Reads(I2Utility.GetTermValue("KEY_YES")), popup._CurrencyImg.Object.IsActive));
    }
}
