namespace Game;

/// <summary>A logo that rotates by a quarter turn every few seconds until the run is won.</summary>
public sealed class CircleLogo : Component
{
    private const float TurnSpeed = 2.5f;
    private const float Arrived = 0.005f;
    private const float Rest = 2;

    /// <summary>Number of the current quarter turn.</summary>
    public int rotationIntex;

    protected override void OnFirstFrame()
    {
        if (QvPluginsBinding.isInReview && !DeviceFacts.IsEditor)
            Object.SetActive(false);
        else
            StartRoutine(Turn());
    }

    private IEnumerator Turn()
    {
        do
        {
            rotationIntex = (rotationIntex + 1) % 4;
            var target = Maths.FromEuler(Transform.Euler.X, 0, rotationIntex * 90);
            while (Maths.Angle(Transform.Rotation, target) > Arrived)
            {
                Transform.Rotation = Maths.Lerp(Transform.Rotation, target, Time.Delta * TurnSpeed);
                yield return null;
            }
            Transform.Rotation = target;
            yield return Wait.Seconds(Rest);
        }
        while (!GameManager.win);
    }
}
