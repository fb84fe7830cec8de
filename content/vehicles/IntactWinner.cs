namespace GameContent;

/// <summary>
/// Keeps a vehicle whole for a moment when it breaks through a target. In physics, parts may break off and slow the vehicle down, but their
/// visible models stay in place.
/// </summary>
internal sealed class IntactWinner : Component
{
    /// <summary>How long the vehicle stays whole after the hit, in seconds. Damage from later crashes is visible again.</summary>
    private const float IntactTime = 1.5f;

    /// <summary>The visible model of each part that can break off.</summary>
    public Transform[] looks = [];

    private (Vector3 Place, Quaternion Turn)[] _places = [];
    private bool[] _isOn = [];
    private float _time;

    protected override void OnFirstFrame()
    {
        _places = Array.ConvertAll(
            looks,
            look => (Transform.ToLocal(look.Position), Quaternion.Inverse(Transform.Rotation) * look.Rotation)
        );
        _isOn = new bool[looks.Length];
    }

    protected override void LateStep()
    {
        _time = GameManager.win ? _time + Time.Delta : 0;
        if (_time > IntactTime)
            return;
        for (var i = 0; i < looks.Length; i++)
            if (!GameManager.win)
                _isOn[i] = IsOn(looks[i]);
            else if (_isOn[i] && !IsOn(looks[i]))
                PutBack(i);
    }

    public static bool IsOn(Transform look) => look.Above<RearWheelDrive>() is not null;

    private void PutBack(int i)
    {
        looks[i].SetParent(Transform);
        looks[i].LocalPosition = _places[i].Place;
        looks[i].LocalRotation = _places[i].Turn;
    }
}
