namespace GameContent;

/// <summary>
/// Heaps that a flight passes over go behind the number that counts its metres, and not through under it: each as a whole, or what is
/// left of it would hang in the air. Up to the leap, when the picture is cut, they leave the numbers free that are painted on the
/// ground. Stands after the <see cref="ClearView"/> of the same things.
/// </summary>
internal sealed class ClearNumber : Component
{
    // Shares of the picture, from its middle and from below.
    private const float HalfWidth = 0.38f;
    private const float Top = 0.2f;

    /// <summary>Metres above the ground. Lower, he comes down on them.</summary>
    private const float Low = 5;

    /// <summary>Metres ahead of the eye: what is farther off stands higher in the picture.</summary>
    private const float Far = 70;

    // Metres between painted numbers, and what each needs: from its line on, before and behind its middle, and to each side. Heaps
    // before it hide more than the ground they stand on.
    private const float Pitch = 50;
    private const float Middle = 5;
    private const float Long = 9;
    private const float Wide = 7;

    private MeshRenderer[] _parts = [];
    private MeshRenderer[] _onNumbers = [];

    /// <summary>The first part of the same heap, for each.</summary>
    private int[] _heaps = [];

    private bool[] _isBehind = [];

    protected override void OnFirstFrame()
    {
        _parts = [.. AllBelow<MeshRenderer>()];
        var heaps = Array.ConvertAll(_parts, HeapOf);
        _heaps = Array.ConvertAll(heaps, heap => Array.IndexOf(heaps, heap));
        _isBehind = new bool[_parts.Length];
        var onNumbers = _parts
            .Where(static part =>
                part.Transform.Position is var at && Math.Abs(at.X) < Wide && Math.Abs(MathF.IEEERemainder(at.Z - Middle, Pitch)) < Long
            )
            .Select(HeapOf)
            .ToHashSet();
        _onNumbers = Array.FindAll(_parts, part => onNumbers.Contains(HeapOf(part)));
    }

    /// <summary>What stands in the field by itself, however many parts it has below each other.</summary>
    private Transform HeapOf(MeshRenderer part)
    {
        var heap = part.Transform;
        while (heap.Parent is { } parent && parent != Transform)
            heap = parent;
        return heap;
    }

    protected override void LateStep()
    {
        var state = CameraMove.Instance.OrNone()?.cameraState;
        if (state is CameraMove.State.start or CameraMove.State.afterClick or CameraMove.State.downhill or CameraMove.State.beforeJump)
        {
            foreach (var part in _onNumbers)
                part.OrNone()?.Enabled = false;
            return;
        }
        if (
            state is not (CameraMove.State.jump or CameraMove.State.flying)
            || RearWheelDrive.WorldPos.Y < Low
            || Camera.Main is not { } camera
        )
            return;
        var eye = camera.Transform.Position.Z;
        Array.Clear(_isBehind);
        for (var i = 0; i < _parts.Length; i++)
            if (_parts[i] is var part && part != null && part.Transform.Position is var at && at.Z > eye && at.Z < eye + Far
                && camera.WorldToViewport(at) is { Z: > 0, Y: < Top } seen && Math.Abs(seen.X - 0.5f) < HalfWidth)
                _isBehind[_heaps[i]] = true;
        for (var i = 0; i < _parts.Length; i++)
            if (_isBehind[_heaps[i]])
                _parts[i].OrNone()?.Enabled = false;
    }
}
