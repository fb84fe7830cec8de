namespace GameContent;

/// <summary>A vehicle comes up from behind, pushes the one who waits, and goes over the edge after him.</summary>
internal static class Pusher
{
    private const float Behind = 15;

    /// <param name="feet">Of the one it pushes.</param>
    /// <param name="vehicles">One for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 feet, params ReadOnlySpan<Mesh> vehicles)
    {
        var root = s.Object("Pusher", at: feet with { Z = -Behind });
        HitObjects.Put(s, root, vehicles);
        root.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.9f, 1.3f, 4));
        root.AddBody(900, true);
        var opening = root.Add<AnimationBeginningGame>();
        (opening.isRigidVehicle, opening.actionTime, opening.ZPos, opening.velocityMgn) = (true, 0.9f, -2.6f, 11);
        (opening.clipType, opening.onJumpEventDelay) = (ClipType.hitbyCar, 0);
        var dust = EffectLooks.Impact(s.Object("Dust", at: feet + new Vector3(0, 1, -0.4f)), Palette.Yellow);
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;
    }
}
