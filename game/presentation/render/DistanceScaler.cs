namespace Game;

/// <summary>Grows with the character's distance.</summary>
public sealed class DistanceScaler : Component
{
    /// <summary>Size when the character is there.</summary>
    public float baseScale;

    /// <summary>Size when he is farthest off.</summary>
    public float maxScale;

    protected override void FrameStep()
    {
        if (RagdollController.Ins.OrNone() is not { } character)
            return;
        var place = Transform.Position;
        // At the world's origin any distance is the farthest.
        var farthest = Math.Max(place.Length(), float.Epsilon);
        Transform.LocalScale = new Vector3(
            Maths.Lerp(baseScale, maxScale, Vector3.Distance(character.Transform.Position, place) / farthest)
        );
    }
}
