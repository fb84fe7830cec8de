namespace GameContent;

/// <summary>The crest of a dune. Vehicles that drive over it jump as steadily as from a ramp, in a cloud of sand.</summary>
internal sealed class DuneCrest : Component
{
    /// <summary>Vehicles that pass higher than this above the crest, in metres, fly on undisturbed.</summary>
    private const float Reach = 8;

    public ParticlesEnabler? sand;

    /// <param name="angle">Angle at which vehicles leave the crest, in degrees.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 size, float angle)
    {
        var place = s.Object("Crest", parent, at);
        place.AddZone(new Vector3(0, size.Y / 2, 0), size);
        place.Add<EvenJump>().angle = angle;
        place.Add<DuneCrest>().sand = EffectLooks.Dust(s.Object("Sand", place), 26).Object.Add<ParticlesEnabler>();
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
        Get<EvenJump>()!.Jump();
        sand.OrNone()?.Transform.Position = vehicle.Transform.Position;
        sand.OrNone()?.EnableParticles();
    }
}
