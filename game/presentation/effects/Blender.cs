namespace Game;

/// <summary>
/// A multiplier gauge on result screens that looks like a blender. This component animates its gears, splashes and doors, and a light on
/// the current value.
/// </summary>
public sealed class Blender : Component
{
    private const float LightStep = 50;
    private const float GearStopsAt = 0.94f;

    public ParticleSystem[] particles = [];

    /// <summary>The blender's main animation. This component only slows it down.</summary>
    public AnimatedObject? anim;

    public MultiplierIndicator? indicatorScript;
    public Transform? multiplierBacklight;

    /// <summary>Local positions of the light, one for each multiplier value.</summary>
    public List<Vector3> backlightPositions2 = [];

    public Transform? rotateGearTran;

    /// <summary>Rotation of the gear per frame in degrees, while <see cref="indicatorScript"/> moves at speed 1.</summary>
    public Vector3 rotateSpeed;

    public List<AnimatedObject> shreederAnims = [];
    public List<AnimatedObject> animatedDoors = [];

    private bool isMixing;
    private bool isBacklightAvailable;

    protected override void OnCreated()
    {
        isBacklightAvailable = indicatorScript != null && multiplierBacklight != null && backlightPositions2.Count > 0;
        SetEmission(false);
    }

    public void Mix()
    {
        if (isMixing)
            return;
        isMixing = true;
        SetEmission(true);
        foreach (var system in particles)
            system.Play();
        foreach (var shredder in shreederAnims)
            shredder.Enable();
        foreach (var door in animatedDoors)
            door.Enable();
    }

    public void StopMixer()
    {
        if (!isMixing)
            return;
        isMixing = false;
        if (anim != null)
        {
            anim.DisableLoop();
            anim.EnableRewers();
        }
        SetEmission(false);
        foreach (var shredder in shreederAnims)
            shredder.Disable();
        foreach (var door in animatedDoors)
            door.EnableRewers();
        SfxManager.Instance?.StopTossingCoinsAudio();
    }

    private void SetEmission(bool on)
    {
        foreach (var system in particles)
            system.Emission = on;
    }

    public Vector3 GetPosition(int index) => backlightPositions2[Math.Clamp(index, 0, backlightPositions2.Count - 1)];

    protected override void FrameStep()
    {
        if (!isMixing || indicatorScript == null)
            return;
        if (isBacklightAvailable && multiplierBacklight != null)
            multiplierBacklight.LocalPosition = Maths.MoveTowards(
                multiplierBacklight.LocalPosition, GetPosition(indicatorScript.powerMultiplierIndex), LightStep);
        if (rotateGearTran != null && indicatorScript.positionFactor < GearStopsAt)
            rotateGearTran.LocalRotation =
                Maths.FromEuler(rotateSpeed * indicatorScript.TotalAnimationSpeed) * rotateGearTran.LocalRotation;
    }
}
