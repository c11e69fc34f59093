/*
 * Holds the data of one card in Shown: PlayerEntryCard fills it and PlayerCardExit sets it back to
 * null.
 */
using Framework;

namespace Game.Presentation.CutScenes;

/// <summary>The cards with a player's name and figures that lie over a cut-scene.</summary>
public sealed partial class UICutScene : Component
{
    /// <summary>The card that is shown.</summary>
    public EntryCard? Shown { get; private set; }

    /// <summary>
    /// Replaces a card that is still shown, with no exit needed first. The list of ids is kept, not
    /// copied.
    /// </summary>
    public void PlayerEntryCard(List<int> cardIds, bool showDropdown, string header, string bowlerName, string bowlerType) =>
        Shown = new EntryCard(cardIds, showDropdown, header, bowlerName, bowlerType);

    public void PlayerCardExit() => Shown = null;

    public void SetBowlerInfo(Match.Bowler bowler) => Unbuilt.Here();

    public void SetBatsmanExitInfo(Match.BatsMan batsman) => Unbuilt.Here();

    public void SetBatsmanEntryInfo(Match.BatsMan batsman, bool isLeftCard) => Unbuilt.Here();

    public void PlayerInfoPanelExit() => Unbuilt.Here();

    public void FlushBatsmanEntryData() => Unbuilt.Here();

    /// <summary>
    /// Two cards are equal only if CardIds is the same list object, not merely the same ids.
    /// </summary>
    public sealed record EntryCard(List<int> CardIds, bool HasDropdown, string Header, string Name, string Kind);
}
