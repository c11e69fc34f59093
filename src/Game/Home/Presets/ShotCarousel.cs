using Framework.Ui;
using Game.Engine;

namespace Game.Home;

/// <summary>The shots that one foot can play into a region; the one in the window is the one in the preset.</summary>
public sealed class ShotCarousel : Component
{
    public Pager _Pager = null!;
    public Rows _Shots = null!;

    private List<ShotInformation.ShotData> choices = [];
    private (PresetDraft Draft, ShotSlot Slot)? editing;

    public int ShotIndex => editing is var (draft, slot) ? draft.Shots[slot] : 0;

    public void OnPage(int page)
    {
        if (editing is var (draft, slot) && page < choices.Count)
            draft.Shots[slot] = choices[page].ShotIndex;
    }

    internal void Show(PresetDraft draft, ShotSlot slot)
    {
        editing = null;
        choices = draft.Choices(slot);
        _Shots.Show(choices, (ShotName item, ShotInformation.ShotData shot) => (item._Name.Text, item._Lock.IsActive) = (shot.ShotName, draft.IsLocked(shot)));
        _Pager.JumpTo(choices.FindIndex(shot => shot.ShotIndex == draft.Shots[slot]));
        editing = (draft, slot);
    }
}

/// <summary>One page of a <see cref="ShotCarousel"/>.</summary>
public sealed class ShotName : Component
{
    public Label _Name = null!;
    public SceneObject _Lock = null!;
}
