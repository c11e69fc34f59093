using Game.App.Screens;

namespace Game.Services;

/// <summary>Keeps the achievements. A desktop has no service for them, so they stand among the player's own preferences and the sign-in can't fail.</summary>
public sealed class GPGSAdapter : PlayerSingleton<GPGSAdapter>
{
    private const string StepsKey = "KEY_ACHIEVEMENT_";

    private readonly Queue<Achievement> news = new();
    private (string Template, SceneObject? Shown) banner;

    public bool Authenicated { get; private set; }

    public static int StepsDone(string achievementId) => PlayerPrefsPlus.GetInt(StepsKey + achievementId);

    public static bool IsUnlocked(string achievementId) => StepsDone(achievementId) >= Find(achievementId)?.Steps;

    /// <param name="methodCalled">The player has asked for the list.</param>
    public void Login(bool methodCalled)
    {
        if (Authenicated)
            return;
        Authenicated = true;
        if (GWHelper.IsIntanceCreated())
            GWHelper.Instance._SocialLogInTried.Raise(true, GWHelper.Instance.nimboPlayerID);
        if (methodCalled)
            ShowAchievementsUI();
    }

    public void Logout() => Authenicated = false;

    public void ShowAchievementsUI()
    {
        if (Authenicated)
            UiScreenManager.pInstance?.ShowPopup("PfAchievementsPopup", null, aCanDissmissFromOutSide: true);
    }

    public void UnlockAchievement(string achievementId) => IncrementalAchievement(achievementId, Find(achievementId)?.Steps ?? 0);

    public void IncrementalAchievement(string achievementId, int steps)
    {
        if (!Authenicated || IsUnlocked(achievementId))
            return;
        if (Find(achievementId) is not { } achievement)
        {
            Log.Warning($"There is no achievement \"{achievementId}\".");
            return;
        }
        PlayerPrefsPlus.SetInt(StepsKey + achievementId, Math.Min(StepsDone(achievementId) + steps, achievement.Steps));
        if (!IsUnlocked(achievementId))
            return;
        news.Enqueue(achievement);
        if (news.Count == 1)
            StartTask(TellNews());
    }

    private static bool IsAsked => UiScreenManager.pInstance?.GetDialog() == true;

    private static Achievement? Find(string id) => StaticGameData.Instance.Achievements.FirstOrDefault(achievement => achievement.Id == id);

    /// <summary>It is kept, for it goes in the middle of the next ball.</summary>
    private SceneObject Banner()
    {
        var template = World.Current.Scenes.Find(SceneNames.Match) == null ? "AchievementBanner" : "MatchAchievementBanner";
        if (banner.Shown != null && banner.Template == template)
            return banner.Shown;
        banner.Shown?.Destroy();
        banner = (template, World.Current.Ui.Templates.Get(template).Create(Object));
        return banner.Shown!;
    }

    private IEnumerator<Wait> TellNews()
    {
        const float secondsEach = 3;
        const float secondsToRead = 1;
        const int mostWaiting = 2;
        while (news.Count > 0)
        {
            // On a new computer he earns all his levels again at once.
            while (news.Count > mostWaiting)
                news.Dequeue();

            // It would cover what a popup asks and what he has to pay with. One that opens before he can have read it sends it away for as long.
            yield return Wait.For(static () => !IsAsked);

            var shown = Banner();
            shown.IsActive = true;
            shown.GetComponentInChildren<AchievementRow>()!.Show(news.Peek());
            var ends = Clocks.Screen.Now + secondsEach;
            yield return Wait.For(() => IsAsked || Clocks.Screen.Now >= ends);
            shown.IsActive = false;
            if (Clocks.Screen.Now >= ends - secondsEach + secondsToRead)
                news.Dequeue();
        }
    }
}
