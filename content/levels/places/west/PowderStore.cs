namespace GameContent;

/// <summary>A powder store that explodes under vehicles that land on it and throws them farther.</summary>
internal static class PowderStore
{
    private const float Width = 9;
    private const float Height = 5;

    /// <summary>
    /// The explosion throws vehicles so far that they would land this far behind the target, in metres. So they hit the target while they
    /// are still in the air.
    /// </summary>
    private const float AimBehindTarget = 25;

    /// <summary>
    /// Typical forward speed of vehicles that hit a powder store, in metres per second. The strength of the explosion is calculated for
    /// this speed.
    /// </summary>
    private const float UsualSpeed = 110;

    /// <param name="parent">An object at the target's foot.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var store = s.Object("Powder", parent, at);
        var heap = s.Put("Heap", WestThings.Store, Paints.Matte, store);
        heap.Add<ClearView>().near = 9;
        store.AddZone(new Vector3(0, Height / 2, 0), new Vector3(Width, Height, Width));
        var bang = store.Add<Explosion>();
        bang.radius = Width;
        bang.power = 0;
        var fire = s.Object("Fire", store, new Vector3(0, 1.5f, 0));
        FireLooks.Blast(fire).PlayOnActivation = true;
        DebrisLooks.Debris(s.Object("Boards", fire), Palette.WoodLight, 40).PlayOnActivation = true;
        fire.SetActive(false);
        bang.enableOnExplosion = [fire];
        bang.disableOnExplosion = [heap];
        var throws = s.Object("Throw", store);
        throws.AddZone(new Vector3(0, Height / 2, 0), new Vector3(Width, Height, Width));
        var blow = throws.Add<TrampolineTrigger>();
        blow.trampolinePower = 0;
        blow.constantVelocityToAdd = -Course.EarthGravity / 2 * (AimBehindTarget - at.Z) / UsualSpeed;
        blow.trampolineForwardFactor = 4;
        blow.clipsOnTrigger = [ClipType.thunderShort];
        // Protect the vehicle, because the blast must not destroy it.
        var soft = s.Object("Soft", store);
        soft.AddZone(new Vector3(0, Height / 2, 0), new Vector3(Width + 5, Height + 4, Width + 5));
        soft.Add<UndestroyTrigger>();
    }
}
