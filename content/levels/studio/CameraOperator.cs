namespace GameContent;

/// <summary>Films what the player sees: a hit looks no worse for being recorded.</summary>
internal sealed class CameraOperator : Component
{
    public Camera eye = null!;

    // Stands behind the recorder on its object, and that behind the run's own camera: it has the last word.
    protected override void LateStep()
    {
        if (!eye.Enabled || CameraMove.Instance?.Cam is not { } seen)
            return;
        eye.Transform.SetPose(seen.Transform.Position, seen.Transform.Rotation);
        (eye.FieldOfView, eye.Zoom, eye.Far, eye.Subject) = (seen.FieldOfView, seen.Zoom, seen.Far, seen.Subject);
    }
}
