using Framework.Audio;
using static Game.Presentation.Sound.CommentaryData;

namespace Game.Presentation.Sound;

/// <summary>
/// Lets one line be heard at a time. A line that waits for its moment is lost to one that is chosen after it, which is
/// then heard at the earlier of their moments.
/// </summary>
internal sealed class Microphone
{
    private readonly Dictionary<COMMENTARY_EVENT, int> lastCommentaryPlayedIndexs = new(Enum.GetValues<COMMENTARY_EVENT>().Length);
    private readonly List<double> moments = new(8);
    private readonly Queue<Commentary> waiting = [];
    private AudioClip? mSelectedClip;
    private AudioClip? mLastPlayedClip;
    private Voice? mAudioSource;

    public bool IsOn => mAudioSource is { IsPlaying: true } or { IsPaused: true };

    /// <summary>Takes the line's next wording, for so many seconds from now.</summary>
    public void Say(Commentary line, float delay)
    {
        mSelectedClip = null;
        if (line._Clips.Length == 0)
            return;
        var turn = lastCommentaryPlayedIndexs.GetValueOrDefault(line._Commentary, -1) + 1;
        mSelectedClip = line._Clips[lastCommentaryPlayedIndexs[line._Commentary] = turn < line._Clips.Length ? turn : 0];
        moments.Add(Clocks.Match.Now + delay);
    }

    public void SayWhenFree(Commentary line) => waiting.Enqueue(line);

    /// <summary>A line whose moment is still to come is lost; one that is due now is heard.</summary>
    public void DropLate() => moments.RemoveAll(static moment => moment > Clocks.Match.Now);

    /// <returns>Whether the moment of a line has come.</returns>
    public bool Tick()
    {
        var isDue = false;
        for (var index = moments.Count - 1; index >= 0; index--)
        {
            if (moments[index] > Clocks.Match.Now)
                continue;
            moments.RemoveAt(index);
            isDue = true;
        }
        if (isDue)
            Begin();
        if (!IsOn && waiting.TryDequeue(out var line))
            Say(line, 0);
        return isDue;
    }

    private void Begin()
    {
        if (mSelectedClip != null && mSelectedClip != mLastPlayedClip)
        {
            // Who interrupts himself breaks off.
            mAudioSource?.Stop();
            mAudioSource = SoundManager.Instance?.PlayCommentary(mSelectedClip);
        }
        mLastPlayedClip = mSelectedClip;
    }
}
