namespace Game.Match;

/// <summary>Everybody is ready and the player has the say: the next ball comes with <see cref="GamePlayBase.StartBowling"/>.</summary>
public sealed class StateWaitForInput(int aStateId) : StateEmpty(aStateId);
