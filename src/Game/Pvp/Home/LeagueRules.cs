/*
 * Puts the rules of a league into words, in the order in which they are shown, and leaves out
 * those that don't apply. LeagueRules.Of builds the list from the league and the season;
 * RulesPanel shows any such list, one RuleRow for each Rule.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>How the matches of a league go, and who leaves it.</summary>
public static class LeagueRules
{
    /// <summary>
    /// A first entry of this value in power_play selects the text for custom power plays. It is
    /// read only when there are power play overs.
    /// </summary>
    private const int PowerPlaysAreCalled = -1;

    /// <summary>Each with its icon.</summary>
    public static List<Rule> Of(PvpSeasonDetailData league, PvpSeasonData season)
    {
        var bucket = league.tier_player_bucket_limit;
        var rules = new List<Rule> { new("ball", I2Utility.Format(league.mMatchOver < league.FullOvers ? "KEY_LEAGUE_RULE_FIRST_MATCH" : "KEY_LEAGUE_RULE_MATCH_OVER", league.FullOvers, league.mMatchOver)) };
        if (league.GetPowerPlayOverCount() is > 0 and var count)
            rules.Add(new("power", I2Utility.Format(league.power_play[0] == PowerPlaysAreCalled ? "KEY_LEAGUE_RULE_MATCH_CUSTOM_POWER_PLAY" : "KEY_LEAGUE_RULE_MATCH_POWER_PLAY", count)));
        rules.Add(new("star", I2Utility.Format("KEY_LEAGUE_RULE_MATCH_BOOSTER", league.booster_par_match)));
        rules.Add(new("versus", I2Utility.GetTermValue("KEY_LEAGUE_RULE_STREAK")));
        // Nobody is promoted or demoted by the last round, so the list ends before those two
        // rules.
        if (season.IsLastRound)
        {
            rules.Add(new("calendar", I2Utility.GetTermValue("KEY_LEAGUE_RULE_LAST_ROUND")));
            return rules;
        }
        // The highest league has no way up and the lowest, 1, no way down. A PromotionCount of 5
        // reads "1–5"; with FirstDemotedRank 41 and a bucket of 50 the other reads "41–50".
        if (league.tier_id < season.mMaxTier && league.PromotionCount > 0)
            rules.Add(new("icons/leagues/up", I2Utility.Format("KEY_LEAGUE_RULE_MATCH_PRO", $"1–{league.PromotionCount}")));
        if (league.tier_id > 1 && league.DemotionCount > 0)
            rules.Add(new("icons/leagues/down", I2Utility.Format("KEY_LEAGUE_RULE_MATCH_DEMO", $"{league.FirstDemotedRank}–{bucket}")));
        return rules;
    }
}

/// <summary>
/// Icon goes unchanged into Picture.Source, so it may be a bare name or a path. Text is already
/// translated.
/// </summary>
public readonly record struct Rule(string Icon, string Text);

/// <summary>Rules under a heading, for any mode.</summary>
public sealed class RulesPanel : Component
{
    public Label _RulesTitle = null!;
    public Rows _Rules = null!;

    public void Show(string title, IEnumerable<Rule> rules)
    {
        _RulesTitle.Text = title;
        _Rules.Show(rules, static (RuleRow row, Rule rule) => row.Show(rule));
    }
}

public sealed class RuleRow : Component
{
    public Picture _Icon = null!;
    public Label _Text = null!;

    public void Show(Rule rule) => (_Icon.Source, _Text.Text) = (rule.Icon, rule.Text);
}
