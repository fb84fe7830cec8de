/*
 * Turns one curve time into visible changes. SetAnimation calls the setters here; the pose setters
 * start from the stored rest values, not from the last frame, so repeated calls with one time give
 * the same pose. CopyPoseTo then hands that pose to other transforms. State and explosion act only
 * when their on/off value changes, which they remember between calls.
 */
namespace Game;

// The part of the animation that applies its curves: position, rotation, scale, opacity, state and explosion.
public sealed partial class AnimatedObject
{
    private void SetPosition(float time)
    {
        var factor = useOppositePosition ? -PositionCurveMultiplier : PositionCurveMultiplier;
        // The curves give offsets from the rest position; Z keeps its rest value.
        Transform.LocalPosition = defPos + new Vector3(xPositionCurveAdd.At(time), yPositionCurveAdd.At(time), 0) * factor;
    }

    private void SetRotation(float time)
    {
        var factor = useOppositeRotation ? -RotationCurveMultiplier : RotationCurveMultiplier;
        var euler = defRot;
        if (useRotateX)
            euler.X += rotationCurveAdd.At(AxisTime(axisRandomizer.X, time)) * factor;
        if (useRotateY)
            euler.Y += rotationCurveAdd.At(AxisTime(axisRandomizer.Y, time)) * factor;
        if (useRotateZ)
            euler.Z += rotationCurveAdd.At(AxisTime(axisRandomizer.Z, time)) * factor;
        Transform.LocalEuler = euler;
    }

    /// <summary>
    /// Wraps the shifted time back into the animation: with a duration of 2, phase 1.5 and time 1
    /// read the curve at 0.5.
    /// </summary>
    private float AxisTime(float phase, float time) => useRadomAxisRotation ? InCycle(phase + time) : time;

    private void SetScale(float time)
    {
        // The curve replaces the rest scale instead of multiplying it, so a value of 1 means scale
        // 1 and not the original size.
        var factor = scaleCurve.At(time) * ScaleCurveMultiplier;
        if (useOppositeScale)
            factor = -factor;
        Transform.LocalScale = new Vector3(
            useScaleX ? factor : defScale.X,
            useScaleY ? factor : defScale.Y,
            useScaleZ ? factor : defScale.Z);
    }

    private void CopyPoseTo(Transform? other)
    {
        if (other == null)
            return;
        if (usePosition)
            other.LocalPosition = Transform.LocalPosition;
        if (useRotation)
            other.LocalRotation = Transform.LocalRotation;
        if (useScale)
            other.LocalScale = Transform.LocalScale;
    }

    private void SetAlpha(float time)
    {
        var alpha = alphaCurve.At(time);
        // Inverted before the multiplier: curve 0.25 with multiplier 0.5 gives 0.75 * 0.5 = 0.375.
        if (useOppositeAlpha)
            alpha = 1 - alpha;
        alpha *= alphaCurveMultiplier;
        if (useCanvasGroup)
        {
            canvasGroup.OrNone()?.Alpha = alpha;
            return;
        }
        foreach (var sprite in spriteRenderers)
            if (sprite != null)
                sprite.Color = sprite.Color.WithAlpha(alpha);
        foreach (var text in textMeshes)
            if (text != null)
                text.Color = text.Color.WithAlpha(alpha);
    }

    private void SetState(bool on)
    {
        // The remembered state starts as null, so the first call applies its value whichever it
        // is.
        if (lastObjectState == on)
            return;
        lastObjectState = on;
        stateObject.OrNone()?.SetActive(on);
        stateObjectOpposite.OrNone()?.SetActive(!on);
        foreach (var graphic in graphics)
            graphic.OrNone()?.Enabled = on;
    }

    /// <summary>
    /// Pushes a 2D body away from the explosion. The push gets stronger with the distance from the explosion, not weaker.
    /// </summary>
    private void Throw(Body2D body, Vector2 centre)
    {
        if (explostionAlsoKinematics)
            body.Kinematic = false;
        if (explostionUnparentObjects)
            body.Transform.SetParent(null);
        body.Simulated = true;
        // The offset is not normalised: with force 10, a body 3 units away gets an impulse of 30.
        body.AddForceAt((body.Position - centre) * explosionForce, body.Position, ForceMode.Impulse);
    }

    private void SetExplosion(bool fired)
    {
        if (lastExplosionState == fired)
            return;
        lastExplosionState = fired;
        // Falling back below the threshold only re-arms the explosion, so a looping animation can
        // fire once per cycle.
        if (!fired)
            return;
        var centre = explosionPositionObject!.Position;
        foreach (var body in explosionThrowObjects2D)
            if (body != null)
                Throw(body, new Vector2(centre.X, centre.Y));
        foreach (var body in explosionThrowObjects)
        {
            if (body == null)
                continue;
            if (explostionAlsoKinematics)
                body.Kinematic = false;
            if (explostionUnparentObjects)
                body.Transform.SetParent(null);
            body.AddExplosion(explosionForce, centre, explosionRadius);
            if (!explostionSetConvex)
                continue;
            foreach (var collider in body.AllBelow<MeshCollider>(inactive: true))
                collider.Convex = true;
        }
        foreach (var part in explosionThrowCarParts)
        {
            if (part == null)
                continue;
            // A part that yields no body gets no push, but is still detached if unparenting is on.
            part.EnableAndGetRigid().OrNone()?.AddExplosion(explosionForce, centre, explosionRadius);
            if (explostionUnparentObjects)
                part.Transform.SetParent(null);
        }
    }
}
