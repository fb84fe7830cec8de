namespace GameContent;

/// <summary>The driver as a character that players can choose. He has two bodies: an animated one and a ragdoll.</summary>
internal static class DriverTemplate
{
    public const string Name = "Driver";

    /// <param name="dress">
    /// Attaches clothes and other worn things to the driver's bones. It is called for the animated body and for the ragdoll.
    /// </param>
    /// <param name="inAir">The driver's poses in flight. Without them he falls as a limp ragdoll.</param>
    public static CharacterContaigner Build(
        SceneBuilder s,
        Suit suit,
        Action<SceneBuilder, Transform[]>? dress = null,
        AirPoses? inAir = null
    )
    {
        var root = s.Object(Name);
        root.Layer = DriverSeat.CharacterLayer;
        var character = s.Object("Character", root);
        character.Layer = root.Layer;
        var seated = DriverBody.Build(s, character, suit);
        dress?.Invoke(s, seated);
        DriverPose.Take(seated, DriverPose.Sit);
        var standing = s.Object("CharacterTpos", root);
        var ragdoll = s.Object("Ragdoll", standing);
        ragdoll.Layer = root.Layer;
        var bones = DriverBody.Build(s, ragdoll, suit);
        var seen = inAir is null ? bones : FlyingFigure.AddTo(s, ragdoll, inAir).shownBones;
        if (inAir is { untilTouched: true })
            SeatSlide.AddTo(s, ragdoll.Below<FlyingFigure>(inactive: true)!);
        dress?.Invoke(s, bones);
        foreach (var piece in ragdoll.AllBelow<FollowsLimb>(inactive: true))
            piece.limb = seen[Array.IndexOf(bones, piece.limb)];
        var bodies = DriverBody.AddBodies(bones);
        var pieces = root.Add<CharacterContaigner>();
        pieces.character = character;
        pieces.characterTpos = standing;
        pieces.ragdollObject = ragdoll;
        pieces.ragdollMainRigid = bodies[DriverBody.Hips];
        pieces.ragdollChest = bodies[DriverBody.Chest];
        pieces.ragdollHead = bodies[DriverBody.Head];
        return pieces;
    }
}
