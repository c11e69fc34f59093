/*
 * Follows writes from the player's profile to a test server, and what SyncPoint tells those who
 * wait for them. A test changes the profile, asks SyncPoint for an answer through a callback and
 * lets time pass by ticking the world. The callbacks collect in one list, so both the number and
 * the order of answers can be checked. Failures come either from unplugging the backend or from
 * putting the server into maintenance.
 */
using Framework;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Tests.Account;

namespace Game.Tests.Data.Profile;

public sealed class SyncPointTests : IDisposable
{
    private readonly OwnServer server = new();
    private readonly List<bool> answers = [];
    private readonly ProfileManager player;

    public SyncPointTests() => player = server.Play();

    /// <summary>
    /// Looked up afresh at each use, because the popup comes and goes during a test; null means
    /// that it is closed.
    /// </summary>
    private static NotCurrencyPopup? Popup => World.Current.Scenes.FindFirst<NotCurrencyPopup>();

    private static bool MayLeave => Popup!._TextButton[0].IsActive;

    public void Dispose() => server.Dispose();

    [Fact]
    public void All_who_wait_are_answered_when_all_is_booked()
    {
        player.AddGrindCurrency(5);
        SyncPoint.pInstance.ShowSyncPopup(answers.Add);
        // A second write while the first is still waited for. Nobody is answered at 1.4 seconds,
        // and both are by 1.6, so the first caller waits for the later write too.
        player.AddItemToInventory(5006, 1);
        SyncPoint.pInstance.ShowSyncPopup(answers.Add);
        Pass(1.4);
        Assert.True(answers is [] && Popup!._SyncingImg.IsActive);
        Pass(0.2);
        Assert.True(answers is [true, true] && Popup == null);
    }

    [Fact]
    public void A_failure_asks_to_try_again_but_never_traps_the_player()
    {
        FailAWrite();
        Assert.False(MayLeave);
        // Going back must do nothing while leaving isn't offered. Button 2 then tries again, and
        // only after that second failure does button 1 let the player go, with the answer false.
        Popup!.ButtonClick(UiDialog.BTN_BACK);
        Popup!.ButtonClick(2);
        Pass(2);
        Assert.True(MayLeave && answers is []);
        Popup!.ButtonClick(1);

        // Known to be offline, the next doesn't wait at all.
        SyncPoint.pInstance.ShowSyncPopup(answers.Add, aForceRetry: true);
        Pass(0.1);
        Assert.True(answers is [false, false] && Popup == null);

        // The failed write is still waiting and goes out by itself. The wallet shows the 5 booked
        // once, in spite of the tries in between.
        GWManager.instance.IsUnplugged = false;
        Pass(6);
        Assert.Equal(505, (int)server.Profile()["wallet"]!["GRIND"]!);
    }

    [Fact]
    public void The_question_goes_by_itself_when_the_server_is_back()
    {
        FailAWrite();
        // No button is pressed here: the waiting write succeeds, closes the popup and answers
        // true.
        GWManager.instance.IsUnplugged = false;
        Pass(6);
        Assert.True(answers is [true] && Popup == null);
    }

    [Fact]
    public void A_server_that_tells_the_time_but_books_nothing_counts_as_gone_until_it_books_again()
    {
        var changes = new List<bool>();
        InternetReachabilityVerifier.Instance.statusChangedDelegate.Add(_ => changes.Add(InternetReachabilityVerifier.IsVerified));
        ServerSwitches.SetMaintenance(true);
        GWManager.instance.WaitForReplies();
        player.AddGrindCurrency(5);
        Pass(12);
        // The server still tells the time during maintenance. That reply must not count as a
        // return, or the changes would hold another true between false and the final true.
        Game.Backend.Timer.GetCurrentTime();
        Pass(0.1);
        SyncPoint.pInstance.ShowSyncPopup(answers.Add, aForceRetry: true);
        Pass(0.1);
        Assert.True(answers is [false] && Popup == null);

        ServerSwitches.SetMaintenance(false);
        Pass(6);
        Assert.Equal([false, true], changes);
        Assert.Equal(505, (int)server.Profile()["wallet"]!["GRIND"]!);
    }

    [Theory]
    [InlineData(true, InternetReachabilityVerifier.Status.NetVerified)]
    [InlineData(false, InternetReachabilityVerifier.Status.Error)]
    public void Who_asks_again_is_answered_by_a_new_try_of_the_waiting_write(bool isMended, InternetReachabilityVerifier.Status answer)
    {
        ServerSwitches.SetMaintenance(true);
        GWManager.instance.WaitForReplies();
        player.AddGrindCurrency(5);
        Pass(1);
        ServerSwitches.SetMaintenance(!isMended);
        Pass(0.1);

        // Listening starts only after the first failure, so the list holds just what the forced
        // check reports: pending first, then the result of the new try.
        var changes = new List<InternetReachabilityVerifier.Status>();
        InternetReachabilityVerifier.Instance.statusChangedDelegate.Add(changes.Add);
        InternetReachabilityVerifier.Instance.forceReverification();
        Pass(0.2);
        Assert.Equal([InternetReachabilityVerifier.Status.PendingVerification, answer], changes);
    }

    [Fact]
    public void He_is_not_told_that_all_is_safe_when_his_own_disk_refuses_it()
    {
        var preferences = Framework.Stores.DataFolder.PathOf("preferences");
        File.Delete(preferences);
        // A directory in the place of the preferences file makes writing that file fail.
        Directory.CreateDirectory(preferences);
        FailAWrite();
        Assert.Contains("disk is full", Popup!._TextBody!.Text);
    }

    /// <summary>
    /// The cast cuts off fractions of a tick.
    /// </summary>
    private static void Pass(double seconds) => World.Current.Tick((int)(seconds * World.TicksPerSecond));

    /// <summary>
    /// Ends with the popup asking its question and no answer given yet. The backend stays
    /// unplugged, so a test that wants the write to succeed has to plug it in again.
    /// </summary>
    private void FailAWrite()
    {
        GWManager.instance.IsUnplugged = true;
        player.AddGrindCurrency(5);
        SyncPoint.pInstance.ShowSyncPopup(answers.Add, aForceRetry: true);
        Pass(2);
        Assert.False(Popup!._SyncingImg.IsActive);
    }
}
