namespace Game.Presentation.Characters;

// The stretch of a stroke in which it has its full power; the clips of the strokes tell when.
public partial class CricketCharacter
{
    public void PowerFrameStart() => SetPowerFrame(true);

    public void PowerFrameEnd() => SetPowerFrame(false);

    private void HearClip(string moment)
    {
        switch (moment)
        {
            case nameof(PowerFrameStart):
                PowerFrameStart();
                break;
            case nameof(PowerFrameEnd):
                PowerFrameEnd();
                break;
        }
    }

    private void SetPowerFrame(bool isOn)
    {
        if (mCoreEngineRef != null)
            mCoreEngineRef.ballPhysicsScriptRef._InPowerFrame = isOn;
    }
}
