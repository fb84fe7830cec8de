// The engine layer's state is static: one run at a time in a process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
