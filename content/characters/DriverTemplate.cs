namespace GameContent;

/// <summary>The driver as a character that can be chosen and loaded: the body that clips move, and its ragdoll.</summary>
internal static class DriverTemplate
{
    public const string Name = "Driver";

    public static void Build(SceneBuilder s, Suit suit)
    {
        var root = s.Object(Name);
        root.Layer = DriverSeat.CharacterLayer;
        var character = s.Object("Character", root);
        character.Layer = root.Layer;
        DriverPose.Take(DriverBody.Build(s, character, suit), DriverPose.Sit);
        var standing = s.Object("CharacterTpos", root);
        var ragdoll = s.Object("Ragdoll", standing);
        ragdoll.Layer = root.Layer;
        var bodies = DriverBody.AddBodies(DriverBody.Build(s, ragdoll, suit));
        var pieces = root.Add<CharacterContaigner>();
        pieces.character = character;
        pieces.characterTpos = standing;
        pieces.ragdollObject = ragdoll;
        pieces.ragdollMainRigid = bodies[DriverBody.Hips];
        pieces.ragdollChest = bodies[DriverBody.Chest];
        pieces.ragdollHead = bodies[DriverBody.Head];
    }
}
