namespace GameContent;

/// <summary>
/// Who flies up and down is seen from the front as he sets out, and then from aside, he on the left, the target whole on the
/// right. The eye is as high as he is: what is over him in the picture is higher, and what is beside him he comes to.
/// </summary>
internal class FromSide : OwnView
{
    private static readonly Shot Flying = new(new(0.95f, 0.75f, -2.95f), new(-0.35f, -0.35f, 3.2f), 70, -5);

    /// <summary>He has touched something: from there no block is before the eye.</summary>
    private static readonly Shot Fallen = new(new(1.1f, 1.8f, -4.4f), new(0, 0.6f, 3), 64);

    /// <summary>Of the way from one to the other, each second.</summary>
    private const float Rise = 2.5f;

    /// <summary>Out of his vehicle he comes at the eye for a moment, large before the sky.</summary>
    private static readonly Shot Thrown = new(new(0.7f, -0.5f, 2.9f), new(0.05f, 0.1f, 0), 62, -8);

    /// <summary>Seconds of that.</summary>
    private const float Front = 0.6f;

    private bool _hasFlown;
    private float _fallen, _aloft;

    /// <summary>In the air.</summary>
    protected virtual Shot Aloft => Flying;

    /// <summary>The player sees where he comes from, not where he flies to.</summary>
    public bool ShowsFront => _aloft is > 0 and < Front && _fallen == 0;

    protected sealed override Shot Seen => ShowsFront ? Thrown : Aloft.Toward(Fallen, _fallen);

    protected sealed override bool IsNow => RunView.DriverFlies || _fallen > 0 && rig.cameraState != CameraMove.State.finish;

    protected sealed override bool IsCut => true;

    protected sealed override void LateStep()
    {
        var flies = RunView.DriverFlies;
        _hasFlown |= flies;
        _aloft = flies ? _aloft + Time.Delta : 0;
        if (_hasFlown && !flies)
            _fallen = Maths.MoveTowards(_fallen, 1, Rise * Time.Delta);
        base.LateStep();
    }
}
