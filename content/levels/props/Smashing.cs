namespace GameContent;

/// <summary>Adds effects to a prop that is hit: fragments fly, dust rises, and the prop is thrown up and sideways.</summary>
internal sealed class Smashing : Component
{
    /// <summary>Force of the explosion that throws the prop, in newtons for each kilogram.</summary>
    private const float ExplosionForce = 400;

    private const float ExplosionRadius = 10;

    /// <summary>
    /// Centre of the explosion, relative to the prop, in metres. X is the distance toward the vehicle, sideways. Y is the height. The
    /// explosion throws the prop up and away from the vehicle, so that the prop doesn't get under the vehicle or hide what is ahead.
    /// </summary>
    private static readonly Vector2 ExplosionCentre = new(2, -1.2f);

    private const int PuffCount = 2;

    /// <summary>Height at which fragments come to rest, in metres above the ground.</summary>
    private const float RestHeight = 0.05f;

    /// <summary>
    /// Share of the vehicle's speed that fragments get. Without it, they would fall behind the vehicle at once, out of the frame.
    /// </summary>
    private const float SpeedShare = 0.8f;

    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;
    public int pieceCount;

    /// <summary>The soft shadow under the prop, which is hidden after the hit. Null for props that stand on others.</summary>
    public SceneObject? shade;

    public void Smash()
    {
        shade.OrNone()?.SetActive(false);
        var place = Transform.Position;
        var along = (NewCarCounterManager.Instance?.CarScript.OrNone()?.Rigid.Velocity ?? Vector3.Zero) with { Y = 0 } * SpeedShare;
        pieces.Floor = pieces.Transform.Parent!.Position.Y + RestHeight;
        Show(pieces, place, along, pieceCount);
        Show(dust, place, along, PuffCount);
        if (Get<Body>() is not { } body)
            return;
        var side = Math.Sign(RearWheelDrive.WorldPos.X - place.X);
        var centre = place + new Vector3(side * ExplosionCentre.X, ExplosionCentre.Y, 0);
        body.AddExplosion(ExplosionForce * body.Mass * Chance.Range(0.5f, 1), centre, ExplosionRadius);
    }

    private static void Show(ParticleSystem system, Vector3 at, Vector3 along, int count)
    {
        system.Transform.Position = at;
        system.Carried = along;
        system.Emit(count);
    }
}
