namespace GameContent;

/// <summary>
/// Hides heaps of things that make a distance number hard to read. During the flight, these are heaps that appear behind the metre counter
/// at the bottom of the screen. Before take-off, they are heaps in front of the numbers painted on the ground. A heap is always hidden as a
/// whole. Otherwise, its upper parts would seem to hang in the air. Must be added after the <see cref="ClearView"/> of the same heaps,
/// which would show them again.
/// </summary>
internal sealed class ClearNumber : Component
{
    /// <summary>Half the width of the distance counter on the screen, as a fraction of the frame's width.</summary>
    private const float CounterHalfWidth = 0.38f;

    /// <summary>Upper edge of the distance counter on the screen, as a fraction of the frame's height from below.</summary>
    private const float CounterTop = 0.2f;

    /// <summary>If the vehicle is lower than this, in metres, it is about to land, and no heaps are hidden.</summary>
    private const float MinFlightHeight = 5;

    /// <summary>
    /// Only heaps within this distance ahead of the camera are hidden, in metres. Heaps farther away are higher on the screen than the
    /// distance counter.
    /// </summary>
    private const float HiddenWithin = 70;

    /// <summary>Distance between two numbers that are painted on the ground, in metres.</summary>
    private const float NumberSpacing = 50;

    /// <summary>Each number on the ground is painted this far behind the line that marks its distance, in metres.</summary>
    private const float NumberOffset = 5;

    /// <summary>Heaps must be at least this far in front of or behind the middle of a painted number, in metres.</summary>
    private const float FreeLength = 9;

    /// <summary>Heaps beside a painted number must be at least this far from its middle, in metres.</summary>
    private const float FreeHalfWidth = 7;

    private MeshRenderer[] _parts = [];
    private MeshRenderer[] _onNumbers = [];

    /// <summary>For each mesh, the index of the first mesh of the same heap.</summary>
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
                part.Transform.Position is var at
                && Math.Abs(at.X) < FreeHalfWidth
                && Math.Abs(MathF.IEEERemainder(at.Z - NumberOffset, NumberSpacing)) < FreeLength
            )
            .Select(HeapOf)
            .ToHashSet();
        _onNumbers = Array.FindAll(_parts, part => onNumbers.Contains(HeapOf(part)));
    }

    /// <summary>Returns the object that contains the whole heap to which this mesh belongs.</summary>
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
            || RearWheelDrive.WorldPos.Y < MinFlightHeight
            || Camera.Main is not { } camera
        )
            return;
        var cameraZ = camera.Transform.Position.Z;
        Array.Clear(_isBehind);
        for (var i = 0; i < _parts.Length; i++)
            if (
                _parts[i] is var part
                && part != null
                && part.Transform.Position is var at
                && at.Z > cameraZ
                && at.Z < cameraZ + HiddenWithin
                && camera.WorldToViewport(at) is { Z: > 0, Y: < CounterTop } seen
                && Math.Abs(seen.X - 0.5f) < CounterHalfWidth
            )
                _isBehind[_heaps[i]] = true;
        for (var i = 0; i < _parts.Length; i++)
            if (_isBehind[_heaps[i]])
                _parts[i].OrNone()?.Enabled = false;
    }
}
