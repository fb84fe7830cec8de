namespace Game;

/// <summary>The trick points of a run.</summary>
public class PointsManager : Component
{
    private static PointsManager? _instance;

    public static PointsManager? Instance => SceneSingleton.Find(ref _instance);

    public bool pointsNotificationRoutineRunning { get; protected set; }

    public int GetCurrentTotalDistance() => 0;

    public void ChangeTargetTrans(Body target)
    {
    }

    public void StartCheckingPoints()
    {
    }

    public void StartAddAirTimePoints()
    {
    }

    public void StopAirTimePoints()
    {
    }

    public void AddDriftPoints()
    {
    }

    public void CancelDrift()
    {
    }

    public void AddJumpSpeedPoints(float speed)
    {
    }

    public void AddDistancePoints(float meters)
    {
    }

    public void AddTotalDistancePoints(float meters)
    {
    }

    public void ShowHitNotification(Vector3 hitPos, int points, bool showNotifWithCoinsMultiplier)
    {
    }

    public void ShowHitNotification(Vector3 worldPosition, bool showNotifWithCoinsMultiplier)
    {
    }

    public void SetSpeedUp(bool state, bool skipNotifications, bool fromSkip)
    {
    }
}
