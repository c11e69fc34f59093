/*
 * Shows a note of the story as a card with a short teaser, and opens the whole text once the story
 * has reached it.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>A cutting from the town's newspaper between two matches.</summary>
public sealed class NoteCard : TimelineCard
{
    private const int WordsOfTeaser = 5;

    public Picture _Photo = null!;
    public Label _Title = null!;
    public Label _EInfo = null!;

    public override void Refresh()
    {
        _Lock.IsActive = !Details.IsReached;
        ShowButton(Details.IsReached ? "story-read" : "story-locked", I2Utility.GetTermValue(Details.IsReached ? "KEY_KNOW_MORE" : "KEY_LOCKED"));
    }

    public void OnEventInfo()
    {
        if (Details.IsReached)
            MatchInfoPopup.Open(Details, I2Utility.GetTermValue(Details.Note.mEventName), Details.Note.mEventDesc);
        else
            RefuseLocked();
    }

    protected override void Fill()
    {
        (_Photo.Source, _Title.Term) = (Details.Picture, Details.Note.mEventName);
        // Cuts at spaces, so "Rain fell all day long, and" becomes "Rain fell all day long …". A
        // shorter text is kept whole but still gets the ellipsis.
        _EInfo.Text = string.Join(' ', I2Utility.GetTermValue(Details.Note.mEventDesc).Split(' ').Take(WordsOfTeaser)).TrimEnd(',') + " …";
    }
}
