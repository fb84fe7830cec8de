/*
 * Mutes the burnout clip on creation if either sound option is set, then recolours the fire once a
 * car is selected. SelectedCar works on CurrentCar, not on the settings it receives, and does
 * nothing while there is no vehicle.
 */
namespace Game;

/// <summary>Gives the fire on the vehicle another colour and sound in this level.</summary>
public sealed class BurningParticlesColorChanger : SelectedCarListener
{
    public bool disableBurningSound;
    public bool useNewBurningSound;
    public ClipType newBurningClip = ClipType.engineLoopMedium;
    public Color newStartColor = Color.White;

    protected override void OnCreated()
    {
        if (useNewBurningSound || disableBurningSound)
            SfxManager.Instance?.IgnoreClipType(ClipType.burnout, true);
    }

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar is not { } vehicle)
            return;
        if (useNewBurningSound)
            ChangeSound(vehicle);
        foreach (var fire in vehicle.burningPartciles)
            fire.OrNone()?.SetColor(newStartColor);
    }

    private void ChangeSound(RearWheelDrive vehicle)
    {
        // Only the first sound handler that lists the burnout clip is changed. It is stopped
        // before its list is replaced, so that it restarts with the new clip.
        foreach (var fire in vehicle.burningAnims)
        {
            if (fire.OrNone()?.Get<SfxPlayHandler>() is not { } sound || !sound.clips.Contains(ClipType.burnout))
                continue;
            sound.StopSfx(0, 0, 0);
            sound.clips = [newBurningClip];
            sound.InvokePlaySfx();
            return;
        }
    }
}
