/*
 * Counts nested requests to block the application and turns the first Enter and the last Exit into
 * a change of state and window. Enter goes through EnterActivityState, which enters the configured
 * state or sets a waiting flag; the state machine's events pick the flag up, and the window is
 * shown once the state is active. Exit cancels an entry that still waits, defers itself while the
 * activity state is being entered, or else hides the window and then leaves the state. Callbacks
 * collect in two fields that FinishEnter and FinishExit empty.
 */
namespace Palvane;

/// <summary>
/// Blocks the application while at least one activity is running. During this time, a special state is active and a window is shown. If
/// the state machine is still starting or switching states, the change of state waits. Without a state machine or a window, that step is
/// skipped.
/// </summary>
[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IStateService), typeof(IUIService))]
[RequiredServices]
public class ActivityService : AsyncCoreService, IActivityService
{
    private ActivityConfig _config = new();
    /// <summary>
    /// Number of open Enter calls. The activity ends when it returns to zero.
    /// </summary>
    private Semaphore _entered = new();
    /// <summary>
    /// Set while the service holds the activity state and listens to its Exited event; HideAndLeave
    /// clears both together.
    /// </summary>
    private IState? _activityState;
    private Action<bool>? _enterCallback;
    private Action<bool>? _exitCallback;
    private bool _enterWithTransition;
    private bool _lastExitStateWithTransition;
    /// <summary>
    /// True from the first Enter until the entry has finished. Enter calls made meanwhile queue
    /// their callbacks.
    /// </summary>
    private bool _isEntering;
    private bool _isAwaitingStateTransition;
    private bool _isAwaitingStateMachineStartup;
    /// <summary>
    /// The last Exit came while the state machine was still switching to the activity state, so the
    /// exit is finished when that state becomes active.
    /// </summary>
    private bool _isAwaitingStateTransitionDuringExit;
    /// <summary>
    /// Something else ended the activity state during an activity, and it must be entered again
    /// after the running transition.
    /// </summary>
    private bool _wasActivityStateAborted;

    public virtual bool IsEntered => _entered.Value > 0;

    public virtual void Enter(bool withTransition, Action<bool>? callback)
    {
        Log.Info("Activity Enter");
        // A nested call overwrites this too, so the latest value applies if the window is not
        // shown yet.
        _enterWithTransition = withTransition;
        _entered.Raise();
        // A new Enter overtakes an exit that is still waiting. The exit is reported as failed, and
        // the switch to the activity state simply goes on, so the entry needs no further step.
        if (_isAwaitingStateTransitionDuringExit)
        {
            _isAwaitingStateTransitionDuringExit = false;
            FinishExit(false);
            callback?.Invoke(true);
        }
        else if (_entered.Value > 1)
        {
            // Nested calls only raise the count. They are answered at once, or together with the
            // first call if that one is still in progress.
            Log.InfoFormat("Activity was already entered. Raising entered state to '{0}'", _entered.Value);
            if (_isEntering)
                _enterCallback += callback;
            else
                callback?.Invoke(true);
        }
        else
        {
            _isEntering = true;
            _enterCallback += callback;
            if (Core.States is { } states)
                EnterActivityState(states);
            else
                ShowWindow(FinishShow, CancelShow);
        }
    }

    public virtual void Enter(bool withTransition) => Enter(withTransition, null);

    public virtual void Enter(Action<bool>? callback) => Enter(true, callback);

    public virtual void Enter() => Enter(true, null);

    public virtual void Exit(bool withTransition, Action<bool>? callback)
    {
        Log.Info("Activity Exit");
        // Added before the count is checked, so callbacks of nested Exit calls wait here until the
        // last one completes.
        _exitCallback += callback;
        try
        {
            _entered.Release();
        }
        catch (InvalidOperationException error)
        {
            // There was nothing to release. The callback is still answered, with false.
            FinishExit(false);
            Log.ErrorFormat("Trying to exit Activity when it was not entered.\n {0}", error.Message);
            return;
        }
        if (IsEntered)
        {
            Log.InfoFormat("Activity entered state released. Current entered state is '{0}'", _entered.Value);
            return;
        }
        _lastExitStateWithTransition = withTransition;
        // The activity state has not been requested yet, or was lost and not requested again, so
        // clearing the flags is enough to stop it. For example, Enter before the state machine
        // starts and then Exit reports false to the entry and true to the exit.
        if (_isAwaitingStateMachineStartup || _isAwaitingStateTransition)
        {
            Log.Info(_isAwaitingStateMachineStartup
                ? "Exit Activity during state during state machine startup wait"
                : "Exit Activity during state transition wait");
            _isAwaitingStateMachineStartup = _isAwaitingStateTransition = false;
            // False if the activity had been fully entered and its state was then aborted; the
            // entry's callback has already run in that case.
            if (_isEntering)
                FinishEnter(false);
            FinishExit(true);
        }
        else if (_activityState is null && Core.States is { IsSwitchingStates: true })
        {
            // The switch to the activity state is under way and cannot be taken back here.
            // OnActivityStateActive completes the exit.
            _isAwaitingStateTransitionDuringExit = true;
        }
        else
        {
            HideAndLeave(withTransition);
        }
    }

    public virtual void Exit(Action<bool>? callback) => Exit(true, callback);

    public virtual void Exit(bool withTransition) => Exit(withTransition, null);

    public virtual void Exit() => Exit(true, null);

    protected override void Initialize(Action<bool> callback)
    {
        // Keeps the default configuration if there is no config service or no node for it.
        _config = Core.Config?.GetDeserializedPropertyTree<ActivityConfig>(ActivityConfig.NodeKey).OrNone() ?? _config;
        _entered = new Semaphore();
        if (Core.States is { } states)
        {
            states.ActiveStateChanged += OnActiveStateChanged;
            states.StartSucceeded += OnStateMachineStarted;
        }
        if (Core.Plugins is { } plugins)
        {
            // A request to disable touches counts as one Enter and must be matched by a request to
            // enable them, like any other caller.
            plugins.System.DisableAllTouches += Enter;
            plugins.System.EnableAllTouches += Exit;
        }
        callback(true);
    }

    protected override void Deinitialize(Action callback)
    {
        // Removes exactly the handlers that Initialize added.
        if (Core.States is { } states)
        {
            states.ActiveStateChanged -= OnActiveStateChanged;
            states.StartSucceeded -= OnStateMachineStarted;
        }
        if (Core.Plugins is { } plugins)
        {
            plugins.System.DisableAllTouches -= Enter;
            plugins.System.EnableAllTouches -= Exit;
        }
        callback();
    }

    private void EnterActivityState(IStateService states)
    {
        if (states.IsShuttingDown)
        {
            Log.Warning("Activity attempting to enter activity state while state machine is shutting down. This is a prohibited action.");
            // Handled like a machine that has not started: the entry is tried again when
            // StartSucceeded is raised.
            _isAwaitingStateMachineStartup = true;
        }
        else if (!states.HasStarted)
        {
            Log.Info("Activity awaiting for state machine startup.");
            _isAwaitingStateMachineStartup = true;
        }
        else if (states.IsSwitchingStates)
        {
            Log.Info("Activity awaiting for end of state transition.");
            _isAwaitingStateTransition = true;
        }
        else
        {
            EnterConfiguredState(states);
        }
    }

    private void EnterConfiguredState(IStateService states)
    {
        if (string.IsNullOrEmpty(_config.activityStateKey))
        {
            Log.Error("Activity State in activity config is not configured. Check ActivityConfig.");
            return;
        }
        Log.InfoFormat("Enter ActivityState '{0}'", _config.activityStateKey);
        states.EnterState(_config.activityStateKey);
    }

    private void OnStateMachineStarted()
    {
        if (!_isAwaitingStateMachineStartup)
            return;
        _isAwaitingStateMachineStartup = false;
        // Checks the conditions anew, because a machine that has just started may already be
        // switching states and then needs the other wait.
        EnterActivityState(Core.States!);
    }

    private void OnActiveStateChanged(IState? previous, IState? current)
    {
        // Changes reported while a switch is still running are ignored, since no new state may be
        // requested until it ends.
        if (Core.States is not { IsSwitchingStates: false } states || Core.IsDeinitializing)
            return;
        if (_isAwaitingStateTransition)
        {
            _isAwaitingStateTransition = false;
            // The entry was already reported before the abort, so the window returns without a
            // transition and without callbacks.
            if (_wasActivityStateAborted)
            {
                _wasActivityStateAborted = false;
                if (Core.UI?.ActivityWindow is { IsVisible: false } window)
                {
                    Log.Info("Activity show ActivityWindow");
                    window.Show(false, null, null);
                }
            }
            EnterConfiguredState(states);
        }
        else if (_isEntering && current is not null && current.Identifier == _config.activityStateKey)
        {
            Log.InfoFormat("ActivityState became active over '{0}'", previous?.Identifier);
            OnActivityStateActive(current);
        }
    }

    private void OnActivityStateActive(IState state)
    {
        if (!IsEntered && !_isAwaitingStateTransitionDuringExit)
        {
            Log.Warning(
                "Activity State became active without use of Core.Activity service. This is not recommended.Use 'Core.Activity.Enter' instead of manipulating ActivityState yourself."
            );
            return;
        }
        // Subscribes once per held state. A second subscription would run the abort handling
        // twice.
        if (_activityState is null)
        {
            _activityState = state;
            state.Exited += OnActivityStateExited;
        }
        // The exit that was waiting for this moment can now hide the window and leave the state.
        if (_isAwaitingStateTransitionDuringExit)
        {
            _isAwaitingStateTransitionDuringExit = _isAwaitingStateTransition = _isEntering = false;
            HideAndLeave(_lastExitStateWithTransition);
            return;
        }
        ShowWindow(FinishShow, () =>
        {
            CancelShow();
            // Read only after CancelShow, whose callback may call Exit. HideAndLeave then clears
            // the field, and the state is not left twice.
            if (_activityState is { } held)
                Core.States?.ExitState(held);
        });
    }

    private void OnActivityStateExited()
    {
        // A normal exit does not get here, because HideAndLeave unsubscribes before it leaves the
        // state. With an activity still open, something else ended the state, and
        // OnActiveStateChanged restores it.
        if (!IsEntered)
            return;
        Log.Info("ActivityState exited. It will be resumed once next state is loaded.");
        _wasActivityStateAborted = _isAwaitingStateTransition = true;
        if (Core.UI?.ActivityWindow is { } window)
        {
            Log.Info("Activity hide ActivityWindow");
            window.Hide(false, null, null);
        }
    }

    private void ShowWindow(Action succeeded, Action failed)
    {
        // No window, or one that is already visible, counts as shown, so that entering does not
        // depend on a window.
        if (Core.UI?.ActivityWindow is not { IsVisible: false } window)
        {
            Log.Info("Activity cannot show ActivityWindow. Reporting successful show anyways.");
            succeeded();
            return;
        }
        Log.Info("Activity show ActivityWindow");
        window.Show(_enterWithTransition, succeeded, failed);
    }

    private void FinishShow() => FinishEnter(true);

    private void CancelShow()
    {
        // After the last Exit, an interrupted show is expected, because hiding the window may
        // cancel it.
        if (!IsEntered)
            return;
        Log.Error("Something is interfering with ActivityWindow while Activity is using it. This should never happen!");
        FinishEnter(false);
    }

    private void HideAndLeave(bool withTransition)
    {
        // Kept in a local variable, because the field is cleared now while the window may take
        // some time to hide. Unsubscribing first keeps the own exit from looking like an abort.
        var state = _activityState;
        state?.Exited -= OnActivityStateExited;
        _activityState = null;
        if (Core.UI?.ActivityWindow is not { } window)
        {
            Log.Info("Activity cannot hide ActivityWindow. Reporting successful hide anyways.");
            Leave();
            return;
        }
        Log.Info("Activity hide ActivityWindow");
        window.Hide(withTransition, Leave, Cancel);

        void Leave()
        {
            Log.InfoFormat("Hide Activity Window Success. Leaving ActivityState '{0}'", state?.Identifier);
            if (state is not null)
                Core.States?.ExitState(state);
            FinishExit(true);
        }

        void Cancel()
        {
            Log.Info("Hide Activity Window Fail.");
            // If a new Enter came while the window was hiding, the activity state is still needed
            // and stays active.
            if (!IsEntered && state is not null)
            {
                Log.Info("Leaving ActivityState on exit cancel");
                Core.States?.ExitState(state);
            }
            FinishExit(false);
        }
    }

    private void FinishEnter(bool result)
    {
        _isEntering = false;
        Log.InfoFormat("Activity finish entering with result '{0}'", result);
        // The field is emptied before the call, so a callback that calls Enter again starts a new
        // list and none runs twice. FinishExit does the same.
        var callback = _enterCallback;
        _enterCallback = null;
        callback?.Invoke(result);
    }

    private void FinishExit(bool result)
    {
        Log.InfoFormat("Activity call exit callback with result '{0}'", result);
        var callback = _exitCallback;
        _exitCallback = null;
        callback?.Invoke(result);
    }
}
