// Run the tests one after another, because the engine keeps its state in static fields, which parallel tests would share.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
