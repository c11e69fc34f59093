using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>Signs in to a club account, and out of it. Which profile then plays is up to <see cref="ClubAccountGWLoginManager"/>.</summary>
public sealed class ClubAccountWrapper : Singleton<ClubAccountWrapper>
{
    /// <summary>True while a club account is connected on this machine.</summary>
    public const string StatusKey = "KEY_FB_LOGIN_STATUS";

    public bool isLoggedIn => Credentials.AccountToken.Length > 0;

    /// <summary>Of the last sign-in in this run.</summary>
    public string userId { get; private set; } = "";

    /// <summary>As he has typed it when he created the account.</summary>
    public string userFullName { get; private set; } = "";

    /// <summary>Asks for name and password until they are right or the player gives up.</summary>
    public void FBLogin(Action successCallback, Action failCallback)
    {
        var sheet = UiDialog.Open<ClubAccountSheet>("PfClubAccountSheet");
        sheet.Ended.Add(account =>
        {
            if (account == null)
            {
                failCallback();
                return;
            }
            (userId, userFullName) = (account.UserId, account.Name);
            successCallback();
        });
    }

    public void FBLogOut()
    {
        if (isLoggedIn)
        {
            AnalyticsEvent.FBLoginEvent("FB_Logout");
            ClubAccount.SignOut();
        }
        Forget();
    }

    internal void Forget()
    {
        PlayerPrefsPlus.SetBool(StatusKey, false);
        Credentials.AccountToken = userId = "";
    }
}
