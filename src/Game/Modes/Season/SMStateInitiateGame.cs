/*
 * Opens a season match just as MatchOpening does, adding nothing.
 */
namespace Game.Modes;

public sealed class SMStateInitiateGame(int aStateId, GamePlaySeasonMode aGamePlay) : MatchOpening(aStateId, aGamePlay);
