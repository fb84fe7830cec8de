namespace GameContent;

/// <summary>Behind the flag pole a run ends as soon as the car stands, also while the finger is down.</summary>
internal sealed class LastStop : Component
{
    /// <summary>Metres a second.</summary>
    private const float Rest = 1.25f;

    /// <summary>Seconds.</summary>
    private const float Patience = 0.4f;

    private float _rested;

    protected override void FrameStep()
    {
        _rested = FinishTrigger.IsDone && CarController.Velocity.Length() < Rest ? _rested + Time.Delta : 0;
        if (_rested > Patience)
            CarController.Instance?.GameOver(false);
    }
}
