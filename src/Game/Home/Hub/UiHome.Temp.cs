/*
 * Shows child screens by number directly, without Enter's level, connection and mode steps.
 */
namespace Game.Home;
public sealed partial class UiHome
{
    public void OnClickEventLeaderBoard() => ShowChildScreen(8);

    public void OnClickEventCricketerSelection() => ShowChildScreen(7);
}
