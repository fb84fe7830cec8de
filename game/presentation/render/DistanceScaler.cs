namespace Game;

/// <summary>Changes an object's size with its distance from the character.</summary>
public sealed class DistanceScaler : Component
{
    /// <summary>Size of the object when the character is near.</summary>
    public float baseScale;

    /// <summary>Size of the object when the character is at the world's origin.</summary>
    public float maxScale;

    protected override void FrameStep()
    {
        if (RagdollController.Ins.OrNone() is not { } character)
            return;
        var place = Transform.Position;
        // Avoid a division by zero if the object is at the world's origin.
        var farthest = Math.Max(place.Length(), float.Epsilon);
        Transform.LocalScale = new Vector3(
            Maths.Lerp(baseScale, maxScale, Vector3.Distance(character.Transform.Position, place) / farthest)
        );
    }
}
