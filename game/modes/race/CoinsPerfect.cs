using System.Globalization;

namespace Game;

/// <summary>
/// Shows the coins of a race as they are earned, above the player's vehicle, and adds them to the total of the result screen.
/// </summary>
public sealed class CoinsPerfect : Component
{
    private const int CountSteps = 10;
    private const float StepTime = 0.04f;

    public Transform? coinsContent;
    public Vector3 coinsContentShift;

    /// <summary>Coins for finishing a race. Despite the name, the player gets them after a defeat too.</summary>
    public int coinsForVictory = 500;

    /// <summary>Additional coins for a win. They are multiplied by the number of the level.</summary>
    public int coinsForVictoryPerLevel = 150;

    /// <summary>
    /// Coins for a perfectly timed switch of vehicles, by the number of perfect switches in a row. Longer series pay the last entry.
    /// </summary>
    public int[] coinsPerPerfect = [];

    public TextMesh[] texts = [];
    public AnimatedObject[] anims = [];
    public ParticleSystem[] particles = [];

    private CarType? carType;
    private int independentPerfectCount;
    private float _depth;
    private Routine? _counting;

    protected override void OnFirstFrame()
    {
        if (coinsContent != null)
        {
            coinsContent.LocalPosition = Vector3.Zero;
            _depth = coinsContent.Position.Z;
        }
        foreach (var anim in anims)
        {
            anim.showOnEnableDisable = true;
            anim.Object.SetActive(false);
        }
        Enabled = false;
        CarTypeController.CarTypeChangedEvent += CarTypeChanged;
        CarTypeController.LevelEndedEvent += LevelEnded;
    }

    protected override void OnDestroyed()
    {
        CarTypeController.CarTypeChangedEvent -= CarTypeChanged;
        CarTypeController.LevelEndedEvent -= LevelEnded;
    }

    private void CarTypeChanged(CarType car, bool itsPerfect, int perfectCount)
    {
        independentPerfectCount = itsPerfect ? independentPerfectCount + 1 : 0;
        var coins =
            itsPerfect && coinsPerPerfect.Length > 0 ? coinsPerPerfect[Math.Min(independentPerfectCount, coinsPerPerfect.Length - 1)] : 0;
        if (coins > 0)
            Show(car, coins);
        else if (carType != null)
            carType = car;
    }

    private void LevelEnded(CarType playerCar, CarType opponentCar, bool isVictory, int currentLevel) =>
        Show(playerCar, coinsForVictory + (isVictory ? currentLevel * coinsForVictoryPerLevel : 0));

    private void Show(CarType car, int coins)
    {
        StopRoutine(_counting);
        MatchRaceResultScreen.Instance?.AddEarnedCoins(coins);
        if (!DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
            return;
        carType = car;
        Follow();
        Write("");
        foreach (var anim in anims)
        {
            anim.Object.SetActive(false);
            anim.Object.SetActive(true);
        }
        foreach (var system in particles)
            system.Play();
        Enabled = true;
        _counting = StartRoutine(CoinsTextAnim(coins));
    }

    protected override void FrameStep()
    {
        if (Array.Exists(anims, static anim => anim.isAnimating))
            Follow();
        else
            Enabled = false;
    }

    private void Follow()
    {
        if (coinsContent != null && carType != null)
            coinsContent.Position = new Vector3(carType.WorldPosition.X, carType.LocalPosition.Y, _depth) + coinsContentShift;
    }

    private IEnumerator CoinsTextAnim(int amount)
    {
        yield return Wait.Seconds(0.33);
        for (var step = 0; step < CountSteps; step++)
        {
            Write(Gain(Maths.Round(amount * step / (float)CountSteps)));
            if (step % 2 == 0)
                Tick(0.6f, step);
            yield return Wait.Seconds(StepTime);
        }
        Write(Gain(amount));
        Tick(1, CountSteps);
    }

    private static string Gain(int amount) => string.Create(CultureInfo.InvariantCulture, $"+{amount}");

    /// <summary>Plays a coin sound. The higher the step, the higher the pitch.</summary>
    private static void Tick(float volume, int step)
    {
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(ClipType.pickupCoinShort, volume, 1 + 0.005f * step, 0, false);
    }

    private void Write(string text)
    {
        foreach (var entry in texts)
            entry.Text = text;
    }
}
