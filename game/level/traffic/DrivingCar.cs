namespace Game;

/// <summary>An oncoming car. It drives straight ahead between two positions, or swerves when the player comes near.</summary>
public sealed class DrivingCar : Component
{
    private const string TurnRoutine = "TurnCoro";
    private const int FramesToWait = 10;
    private const float PassedZ = -30;

    /// <summary>Twice the duration of the swerve, in seconds, because the swerve is played at double speed.</summary>
    public float duration = 1;

    /// <summary>Sideways position during the swerve, over time. 0 is the position at the start, 1 at the end.</summary>
    public Curve curvePos = new();

    /// <summary>Rotation during the swerve, over time. 0 is the rotation at the start, 1 at the end.</summary>
    public Curve curveRot = new();
    public bool straightForwardDriving;
    public Transform? minPoint;
    public Transform? maxPoint;

    /// <summary>Distance covered per frame.</summary>
    public float speed = 1;

    private float startX;
    private float targetX;
    private float startRot;
    private float targetRot;
    private bool turning;
    private float dist;
    private readonly List<Transform> frontWheelsTrans = [];
    private int bypassUpdateCounter = FramesToWait;

    private static RearWheelDrive? CarScript => NewCarCounterManager.Instance?.CarScript;

    protected override void OnCreated()
    {
        if (straightForwardDriving)
            return;
        startX = Transform.LocalPosition.X;
        startRot = 180;
        dist = Chance.Range(40f, 80f);
        foreach (var child in Transform.Children)
            if (child.LocalPosition.Z > 0 && frontWheelsTrans.Count < 2)
                frontWheelsTrans.Add(child);
        (targetX, targetRot) = Chance.Value < 0.5f ? (-startX, 200) : (startX * 2.6f, 160);
    }

    protected override void FrameStep()
    {
        if (straightForwardDriving)
            DriveOn();
        else if (bypassUpdateCounter > 0)
            bypassUpdateCounter--;
        else if (turning)
            ResetPassed();
        else if (
            Transform.Position.Z > 0
            && CarScript is { } vehicle
            && Vector3.Distance(vehicle.rigid.Position, Transform.Position) < dist
        )
            StartRoutine(TurnCoro(), TurnRoutine);
    }

    private void DriveOn()
    {
        Transform.Move(Vector3.UnitZ * speed);
        if (minPoint != null && maxPoint != null && Transform.LocalPosition.Z > maxPoint.LocalPosition.Z)
            Transform.LocalPosition = Transform.LocalPosition with { Z = minPoint.LocalPosition.Z };
    }

    private void ResetPassed()
    {
        if (Transform.Position.Z >= PassedZ)
            return;
        StopRoutines(TurnRoutine);
        Place(startX, startRot);
        turning = false;
    }

    public IEnumerator TurnCoro()
    {
        turning = true;
        for (var t = 0f; t <= duration;)
        {
            t += 2 * Time.Delta;
            Place(Maths.Lerp(startX, targetX, curvePos.At(t)), Maths.Lerp(startRot, targetRot, curveRot.At(t)));
            foreach (var wheel in frontWheelsTrans)
                wheel.LocalEuler = Transform.LocalEuler * 2;
            yield return null;
        }
    }

    private void Place(float x, float yaw)
    {
        Transform.LocalPosition = Transform.LocalPosition with { X = x };
        Transform.LocalEuler = Transform.LocalEuler with { Y = yaw };
    }
}
