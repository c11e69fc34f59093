/*
 * Clears the slot's autoplayed mark for a new match, so an earlier match's reduced pay isn't
 * carried over.
 */
namespace Game.Modes;

public sealed class QMTStateInitiateGame(int aStateId, GamePlayQuickPlayMode aGamePlay) : MatchOpening(aStateId, aGamePlay)
{
    private readonly MatchSlot slot = aGamePlay.Slot;

    protected override void MatchIsNew() => PlayerPrefsPlus.SetBool("KEY_IS_SEASON_MODE_MATCH_AUTOPLAYED" + slot.Id, false);
}
