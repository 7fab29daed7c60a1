// Only one stage runs in a process, so tests that use it can't share the time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
