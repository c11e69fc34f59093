namespace Framework.Audio;

/// <summary>One recorded sound, by the name of its file in content/sounds, and how long it lasts.</summary>
/// <param name="Lead">So many of its seconds pass before anything is heard.</param>
public sealed record AudioClip(string Name, float Seconds, float Lead = 0);
