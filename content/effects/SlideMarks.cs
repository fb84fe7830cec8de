namespace GameContent;

/// <summary>
/// The tyre marks of a vehicle that slides to a halt. They lead from the camera to the vehicle, over ground that would otherwise be bare.
/// </summary>
internal sealed class SlideMarks : Component
{
    /// <summary>
    /// A wheel that is higher above the ground than this, in metres, leaves no mark. The limit is high, because a sliding vehicle bounces
    /// and its marks would otherwise have gaps.
    /// </summary>
    private const float MaxHeight = 5;

    /// <summary>The marks lie this far above the ground, in metres. Otherwise, the road surface would cover them.</summary>
    private const float GroundDistance = 0.12f;

    private const float Strength = 0.45f;

    /// <summary>Distance of the wheels from the sides of a vehicle, in metres.</summary>
    private const float FromSide = 0.5f;

    /// <summary>Distance of the wheels from the front and the rear of a vehicle, in metres.</summary>
    private const float FromEnd = 0.95f;

    private readonly Surroundings _around = new();
    private readonly Vector3[] _wheels = new Vector3[4];
    private readonly int[] _last = [-1, -1, -1, -1];
    private Wading? _basin;
    private bool _slides;

    protected override void OnFirstFrame() => _basin = Search.First<Wading>();

    protected override void FrameStep()
    {
        if (
            GameManager.win
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, braking: true, isOnWaterHit: false, Rigid: var body }
            || Skidmarks.Instance is not { } marks
            || _basin.OrNone()?.Holds(body.Position) == true
        )
            return;
        if (!_slides)
            PlaceWheels(body);
        var ground = _around.GroundBelow(body.Position + Vector3.UnitY);
        for (var i = 0; i < _wheels.Length; i++)
        {
            var at = body.Transform.ToWorld(_wheels[i]);
            _last[i] = at.Y - ground < MaxHeight ? marks.AddSkidMark(at with { Y = ground + GroundDistance }, Strength, _last[i]) : -1;
        }
    }

    private void PlaceWheels(Body body)
    {
        _slides = true;
        var shape = VehicleOutline.Of(body);
        var room = shape.Extents - new Vector3(FromSide, 0, FromEnd);
        for (var i = 0; i < _wheels.Length; i++)
            _wheels[i] = new Vector3(shape.Center.X + (i % 2 * 2 - 1) * room.X, 0, shape.Center.Z + (i / 2 * 2 - 1) * room.Z);
    }
}
