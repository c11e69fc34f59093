namespace Framework.Audio;

/// <summary>One recorded sound, by the name of its file in content/sounds, and how long it lasts.</summary>
public sealed record AudioClip(string Name, float Seconds);
