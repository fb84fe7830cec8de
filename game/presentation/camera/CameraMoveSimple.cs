namespace Game;

/// <summary>Takes the rig's place on its object: a point above the followed body that always looks at it.</summary>
public sealed class CameraMoveSimple : Component;
