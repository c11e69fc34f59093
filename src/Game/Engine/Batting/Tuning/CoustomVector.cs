namespace Game.Engine;

/// <summary>A pair of numbers in the batting tables: a range from x to y, or an upper bound x and a lower bound y.</summary>
public readonly record struct CoustomVector(float x, float y);
