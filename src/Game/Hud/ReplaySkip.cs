using Framework.Ui;

namespace Game.Hud;

/// <summary>Cuts a replay short. The press that ended the umpire's signal doesn't also end the replay that follows it.</summary>
public sealed class ReplaySkip : HudPart
{
    private const int TicksBeforeSkip = 3;

    public Widget _ButtonReplySkip = null!;

    private int mReplySkipCnt;

    public void Show(bool shown)
    {
        _ButtonReplySkip.Object.IsActive = shown;
        mReplySkipCnt = TicksBeforeSkip;
    }

    public void OnReplySkip() => Hud.OnReplySkip();

    internal void Read(FieldPress press)
    {
        if (!_ButtonReplySkip.IsActive || Engine.replayKeyDownOn)
            return;
        if (mReplySkipCnt > 0)
            mReplySkipCnt--;
        else if (press.IsTap)
            OnReplySkip();
    }
}
