namespace Game.Data;

/// <summary>How far one condition of a challenge is.</summary>
[StoredRecord]
public sealed class HasConditionComplete
{
    public ConditionsEnum name;
    public bool isConditionComplete;
    public int updatedValue;
    public float progression;

    public void Set(int value, float fraction, bool isComplete = false) => (updatedValue, progression, isConditionComplete) = (value, fraction, isComplete);
}
