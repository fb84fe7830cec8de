namespace GameContent;

/// <summary>A vehicle that comes over it on its wheels takes off, as evenly as from a ramp, and sand flies.</summary>
internal sealed class Crest : Component
{
    /// <summary>Metres. A vehicle that passes higher above the crest flies on as it does.</summary>
    private const float Reach = 8;

    public ParticlesEnabler? sand;

    /// <param name="angle">Degrees.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 size, float angle)
    {
        var place = s.Object("Crest", parent, at);
        place.AddZone(new Vector3(0, size.Y / 2, 0), size);
        place.Add<EvenLeap>().angle = angle;
        place.Add<Crest>().sand = EffectLooks.Dust(s.Object("Sand", place), 26).Object.Add<ParticlesEnabler>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (
            !Enabled
            || other.Above<RearWheelDrive>() is not { afterFirstHit: false } vehicle
            || vehicle.Rigid.Position.Y > Transform.Position.Y + Reach
        )
            return;
        Enabled = false;
        Get<EvenLeap>()!.Leap();
        sand.OrNone()?.Transform.Position = vehicle.Transform.Position;
        sand.OrNone()?.EnableParticles();
    }
}
