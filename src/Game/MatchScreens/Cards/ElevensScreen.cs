/*
 * Lists both teams and, where there is a viewer, puts one figure of each side beside them. Once
 * the screen is ready, a player in the tutorial gets a spotlight on the continue button. Going on
 * removes the spotlight, hides the screen, saves the match and reports to the full match, in that
 * order.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Characters;

namespace Game.MatchScreens;

/// <summary>Both elevens side by side, the batting side on the left.</summary>
public class ElevensScreen : MatchChildScreen
{
    private const float UnfoldsAfter = 0.8f;

    public TeamHeading _Batting = null!;
    public TeamHeading _Bowling = null!;
    public TableView _pTable = null!;
    public TableView _oTable = null!;
    public FigureView _Opener = null!;
    public FigureView _OpeningBowler = null!;

    private Spotlight? hand;

    /// <summary>
    /// Progress has to be 1 or 2, and the season data must exist and not be time based; without
    /// season data the pattern fails and no spotlight comes.
    /// </summary>
    private bool IsInTutorial => Mode.HasTutorial && ProfileManager.Instance.IsPlayOffBowlingModeFtueCompleted() is 1 or 2
        && StaticGameData.Instance.GetSeasonModeData() is { IsTimeBase: false };

    protected override void SetInfo()
    {
        var (batting, bowling) = (GamePlay.mBattingTeam, GamePlay.mBowlingTeam);
        _Batting.Show(batting);
        _Bowling.Show(bowling);
        Unfold(List(_oTable, bowling), UnfoldsAfter);
        Unfold(List(_pTable, batting), UnfoldsAfter);
        // The tables are filled before this check, so the lists are there even when nobody
        // watches.
        if (!World.Current.Drawn.HasViewer)
            return;
        // Both figures take entry 0, so the batting team and the list of bowlers must not be empty
        // here.
        _Opener.Show(CharacterTemplates.Batsman, batting._JersyId, batting.GetCricketer(0), batting._JerseyNumberColor).Play("casualstand");
        _OpeningBowler.Show(CharacterTemplates.Fielder, bowling._JersyId, GamePlay.mBowlingLineup._ListBowler[0].mAssignedCricketer, bowling._JerseyNumberColor);
    }

    protected override void BecameReady()
    {
        if (IsInTutorial)
            hand = Spotlight.Show(_btnContinue, "");
    }

    protected override void GoOn()
    {
        hand?.Close();
        Hide();
        // Saved before the match is told to move on, so the save holds the state from before that
        // step.
        GamePlay.SaveMatch();
        FullMatch.TeamInfoScreenOver();
    }

    /// <summary>
    /// Index counts from 0, hence the 1 added for the number on the row.
    /// </summary>
    private static IReadOnlyList<TableRow> List(TableView table, TeamDataContainer team) =>
        table.Show(team.GetCricketerList().Index(), static line => [$"{line.Index + 1}", line.Item._Name, Words.RoleIcon(line.Item)]);
}
